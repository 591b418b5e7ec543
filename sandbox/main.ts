import { existsSync } from 'node:fs';
import { extname, join } from 'node:path';
import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { post } from './codes';
import { password } from './people';
import { createServer } from './server';

const say = (text: string): boolean => process.stdout.write(`${text}\n`);

const server = createServer();
const app = process.env.DIST ?? 'dist';
if (existsSync(join(app, 'index.html'))) {
  server.use(serveStatic({ root: app }));
  // The app finds its own way from any address, but a missing file is a missing file.
  server.get('*', (c, next) =>
    extname(c.req.path) ? next() : serveStatic({ root: app, path: 'index.html' })(c, next),
  );
}

post.on('sent', ({ text, to, purpose }) => say(`${text}  for ${to} (${purpose})`));

serve(
  { fetch: server.fetch, hostname: '127.0.0.1', port: Number(process.env.PORT ?? 8091) },
  ({ port }) => {
    const address = `http://127.0.0.1:${port}`;
    say(`Orvisto: ${address}`);
    say(`Sign in as the operator "meena" with "${password}", or as the beneficiary 9000000001.`);
    say(`Codes appear here and on ${address}/sandbox/, with everybody else you can be.`);
  },
);

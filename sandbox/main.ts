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
/** The address of the app if it doesn't come from this server, as under `npm start`. Then no built app is served. */
const elsewhere = process.env.APP_ADDRESS;
const isBuilt = !elsewhere && existsSync(join(app, 'index.html'));
if (isBuilt) {
  server.use(serveStatic({ root: app }));
  // Each address opens the app, because the app itself reads the route from it. Only a missing file must stay an error.
  server.get('*', (c, next) =>
    extname(c.req.path) ? next() : serveStatic({ root: app, path: 'index.html' })(c, next),
  );
} else {
  server.get('/', (c) => c.redirect('/sandbox/'));
}

post.on('sent', ({ text, to, purpose }) => say(`${text}  for ${to} (${purpose})`));

serve(
  { fetch: server.fetch, hostname: '127.0.0.1', port: Number(process.env.PORT ?? 8091) },
  ({ port }) => {
    const address = `http://127.0.0.1:${port}`;
    const found = isBuilt ? address : elsewhere;
    say(found ? `Orvisto: ${found}` : 'The sandbox runs; the app is not built.');
    say(`Sign in as the operator "meena" with "${password}", or as the beneficiary 9000000001.`);
    say(`Codes appear here and on ${address}/sandbox/, with everybody else you can be.`);
  },
);

/** A request that the app has sent. */
export interface Sent {
  url: string;
  method: string;
  headers: Record<string, string>;
  body: string | undefined;
}

/** If the body is a stream, the test decides when each part of it arrives. Every other body arrives at once. */
type Answer = { status?: number; body?: unknown } | 'no answer';
type Answering = Answer | ((request: Sent) => Answer | Promise<Answer>);

const streamOf = (body: unknown): ReadableStream =>
  body instanceof ReadableStream
    ? body
    : new ReadableStream({
        start: (controller) => {
          const text = typeof body === 'string' ? body : JSON.stringify(body);
          controller.enqueue(new TextEncoder().encode(text));
          controller.close();
        },
      });

/**
 * Replaces `fetch`. `sent` lists the requests of the app. `answer` sets the answer for all addresses that end with a
 * text, and replaces an earlier answer for them.
 */
export function fakeServer() {
  const sent: Sent[] = [];
  const answers: [end: string, answer: Answering][] = [];
  global.fetch = (async (url: string, options: RequestInit = {}) => {
    const request: Sent = {
      url,
      method: options.method ?? 'GET',
      headers: options.headers as Record<string, string>,
      body: options.body as string | undefined,
    };
    sent.push(request);
    const found = [...answers].reverse().find(([end]) => url.endsWith(end))?.[1] ?? {};
    const answer = typeof found === 'function' ? await found(request) : found;
    if (answer === 'no answer') {
      throw new TypeError('Network request failed');
    }
    const { status = 200, body = {} } = answer;
    return { ok: status < 300, status, body: streamOf(body) };
  }) as unknown as typeof fetch;
  return {
    sent,
    answer: (end: string, answer: Answering): void => {
      answers.push([end, answer]);
    },
  };
}

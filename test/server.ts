/** What the app has sent, and what the server answers: the latest answer for a path that ends so. */
export interface Sent {
  url: string;
  method: string;
  headers: Record<string, string>;
  body: string | undefined;
}

/** A stream as the body arrives when and how the test wants, anything else at once. */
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

/** Stands in the place of `fetch`. */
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

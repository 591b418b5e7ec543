/** Gives the result of `work`. Fails with the message `failure` if `work` takes longer than so many milliseconds. */
export async function inTime<Result>(
  work: Promise<Result>,
  milliseconds: number,
  failure = 'It took too long',
): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(failure)), milliseconds);
  });
  try {
    return await Promise.race([work, tooLate]);
  } finally {
    clearTimeout(timer);
  }
}

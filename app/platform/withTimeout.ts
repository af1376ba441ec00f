/**
 * Settles like `promise`, or rejects after `timeoutMs`. The work behind the promise is not
 * cancelled.
 */
export const withTimeout = <Result>(promise: Promise<Result>, timeoutMs: number): Promise<Result> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Time limit reached')), timeoutMs);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });

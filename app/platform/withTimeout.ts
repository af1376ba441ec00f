/** Settles as `work` does, but rejects once `timeLimit` milliseconds have gone by. */
export const withTimeout = <Result>(work: Promise<Result>, timeLimit: number): Promise<Result> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('Time limit reached')), timeLimit);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });

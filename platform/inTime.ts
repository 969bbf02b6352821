/** What some work gives within so many milliseconds; undefined when it takes longer. */
export async function inTime<Result>(work: Promise<Result>, limit: number) {
  let stopWaiting = () => {};
  const tooLate = new Promise<undefined>(done => {
    const timer = setTimeout(done, limit);
    stopWaiting = () => clearTimeout(timer);
  });
  return Promise.race([work, tooLate]).finally(stopWaiting);
}

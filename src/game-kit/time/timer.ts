/** Holds one thing that is to happen later; the next one takes its place. */
export function makeTimer() {
  let handle = 0;

  function stop(): void {
    clearTimeout(handle);
    handle = 0;
  }

  function after(ms: number, act: () => void): void {
    stop();
    handle = window.setTimeout(() => {
      handle = 0;
      act();
    }, ms);
  }

  return { after, stop, isPending: () => handle !== 0 };
}

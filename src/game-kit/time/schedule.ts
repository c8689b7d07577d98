/** Holds the things that are to happen in the course of an animation, until it is cut short. */
export function makeSchedule() {
  const handles = new Set<number>();

  function after(ms: number, act: () => void): void {
    const handle = window.setTimeout(() => {
      handles.delete(handle);
      act();
    }, ms);
    handles.add(handle);
  }

  function stop(): void {
    for (const handle of handles) clearTimeout(handle);
    handles.clear();
  }

  return { after, stop };
}

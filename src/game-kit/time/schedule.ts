/** Schedules the steps of an animation. `stop` cancels all that are still to come. */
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

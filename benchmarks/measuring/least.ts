/** What each step takes in the round where it goes best: whatever else the machine does can only make it longer. */
export async function leastOfSteps(
  steps: number,
  rounds: number,
  measure: (step: number) => number | Promise<number>,
): Promise<number[]> {
  const least = Array.from({ length: steps }, () => Number.POSITIVE_INFINITY)
  for (let round = 0; round < rounds; round++)
    for (let step = 0; step < steps; step++) least[step] = Math.min(least[step]!, await measure(step))
  return least
}

/** The least milliseconds of each task. They take turns, so that a busy moment meets all of them. */
export const fastest = <const Tasks extends readonly (() => unknown)[]>(tasks: Tasks, rounds: number) =>
  leastOfSteps(tasks.length, rounds, async (index) => {
    const start = performance.now()
    await tasks[index]!()
    return performance.now() - start
  }) as Promise<{ -readonly [Index in keyof Tasks]: number }>

export const median = (values: readonly number[]): number => [...values].sort((a, b) => a - b)[values.length >> 1]!

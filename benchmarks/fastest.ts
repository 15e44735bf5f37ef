/** The least time of each, taken in turns: what else the machine does then hits all of them alike. */
export async function fastest(tasks: readonly (() => unknown)[], rounds: number): Promise<number[]> {
  const best = tasks.map(() => Number.POSITIVE_INFINITY)
  for (let round = 0; round < rounds; round++) {
    for (const [index, task] of tasks.entries()) {
      const start = performance.now()
      await task()
      best[index] = Math.min(best[index], performance.now() - start)
    }
  }
  return best
}

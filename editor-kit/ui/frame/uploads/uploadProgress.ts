import { paired } from 'basics/lists'

/** Adds up the progress of several uploads, each by its share of all bytes. Per cent, as it is reported. */
export function createUploadProgressTracker(sizes: readonly number[]): (index: number, percent: number) => number {
  const total = sizes.reduce((sum, size) => sum + size, 0)
  const percents = sizes.map(() => 0)
  return (index, percent) => {
    // Files without a byte are there at once.
    if (total === 0) return 100
    percents[index] = percent
    return paired(sizes, percents).reduce((sum, [size, done]) => sum + (done * size) / total, 0)
  }
}

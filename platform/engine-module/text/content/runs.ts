import { sameValue } from '../../document'
import type { CharacterLook, TextRun } from '../../schema'

/** Runs that cover a text of this length exactly: saved ones may fall short of it or reach beyond. */
export function runsOver(runs: readonly TextRun[], length: number): readonly TextRun[] {
  const covered = runs.reduce((sum, run) => sum + run.length, 0)
  if (covered === length && runs.length > 0) return runs
  if (covered > length) return sliceRuns(runs, 0, length)
  return [...runs, { length: length - covered, look: {} }]
}

/** Those between two positions, cut where they reach beyond. An empty stretch has one run of no length. */
export function sliceRuns(runs: readonly TextRun[], from: number, to: number): readonly TextRun[] {
  const slice: TextRun[] = []
  let start = 0
  for (const run of runs) {
    const end = start + run.length
    const length = Math.min(end, to) - Math.max(start, from)
    if (length > 0) slice.push(length === run.length ? run : { ...run, length })
    start = end
  }
  return slice.length > 0 ? slice : [{ length: 0, look: runAt(runs, from).look }]
}

/** The run of the character behind a position; at the end, the last one. */
export function runAt(runs: readonly TextRun[], position: number): TextRun {
  let end = 0
  for (const run of runs) {
    end += run.length
    if (position < end) return run
  }
  return runs.at(-1) ?? { length: 0, look: {} }
}

/** Changes the looks between two positions. */
export function mapRuns(
  runs: readonly TextRun[],
  from: number,
  to: number,
  change: (look: Partial<CharacterLook>) => Partial<CharacterLook>,
): readonly TextRun[] {
  const length = runs.reduce((sum, run) => sum + run.length, 0)
  const changed = sliceRuns(runs, from, to).map((run) => ({ ...run, look: change(run.look) }))
  // An empty text has a look, too: that of what is typed next.
  return length === 0 ? changed : [...sliceRuns(runs, 0, from), ...changed, ...sliceRuns(runs, to, length)]
}

/** Neighbours of equal look are one run, and only an empty text has one of no length. */
export function mergedRuns(runs: readonly TextRun[]): readonly TextRun[] {
  const merged: TextRun[] = []
  const solid = runs.filter(({ length }) => length > 0)
  for (const run of solid.length > 0 ? solid : runs.slice(0, 1)) {
    const last = merged.at(-1)
    if (last && sameValue(last.look, run.look))
      merged[merged.length - 1] = { ...last, length: last.length + run.length }
    else merged.push(run)
  }
  return merged
}

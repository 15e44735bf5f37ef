/*
 * Adds up the recordings of all designs into one table of figures. Designs without a tab of kind
 * `design` are dropped first, so the figures rest on the same set. Most lists come from `grouped`,
 * which sorts steps or designs by a name and puts the largest group first; the rest are plain
 * counts.
 */
import { jobEditorMap } from 'configurations/jobs'
import type { AgentOverviewResult } from 'renderer/bridge'
import type { StoredDesign } from '../store/records'
import { meanOf, workOf } from './recordStep'
import { isGuidance, isToolCall, kindOf, type StepKind, toolOf } from './stepFacts'

/** What every request would begin with. */
const standingSkills = ['Editor setup', 'Flow settings'] as const

const phaseNames: Readonly<Record<StepKind, string>> = {
  guidance: 'Reading guidance',
  image: 'Pictures',
  edit: 'Pages',
  check: 'Checks',
  other: 'Planning and replies',
  error: 'Failed tries',
  waiting: 'Questions and reviews',
}

/** What the agents did in all designs together. */
export function agentOverview(all: readonly StoredDesign[]): AgentOverviewResult {
  const designs = all.filter(({ tabs }) => tabs.some(({ kind }) => kind === 'design'))
  const steps = designs.flatMap(({ recording }) => recording)
  // Steps without a check add nothing, so the total counts checks and not steps.
  const checks = steps.flatMap(({ check }) => check ?? [])
  // Tries are counted, including those that failed.
  const drawn = steps.filter(({ do: action }) => action === 'drawPicture' || action === 'regenerate').length
  // The first tab with a job speaks for its design. Designs without one stay in the list as
  // undefined, since `unassigned` counts them below.
  const jobs = designs.map(({ tabs }) => tabs.find(({ jobId }) => jobId)?.jobId)
  return {
    jobs: designs.length,
    models: grouped(designs, ({ modelKey = '' }) => modelKey).map(([key, made]) => modelRow(key, made)),
    checks: { passed: checks.filter(({ verdict }) => verdict === 'pass').length, total: checks.length },
    skills: { reads: steps.filter(isGuidance).length, always: standingSkills },
    toolJobs: designs.filter(({ recording }) => recording.length > 0).length,
    tools: grouped(steps.filter(isToolCall), toolOf).map(([name, calls]) => ({
      name,
      calls: calls.length,
      failed: calls.filter(({ failed }) => failed).length,
    })),
    generations: { total: drawn, counted: drawn },
    images: drawn > 0 ? [{ model: 'Painter (scripted)', count: drawn }] : [],
    phases: grouped(steps, (step) => phaseNames[kindOf(step)]).map(([name, worked]) => ({ name, ms: workOf(worked) })),
    jobsDone: grouped(
      jobs.filter((id) => id !== undefined),
      (id) => id,
    ).map(([id, { length: count }]) => ({ id, name: nameOfJob(id), count })),
    defined: jobEditorMap.jobs.length,
    unassigned: jobs.filter((id) => id === undefined).length,
  }
}

function modelRow(key: string, designs: readonly StoredDesign[]): AgentOverviewResult['models'][number] {
  // Work up to and including the first passed check. If the fourth step passes, `slice(0, 4)` is
  // timed and later changes don't count; a design that never passed is left out rather than timed
  // as 0.
  const times = designs.flatMap(({ recording }) => {
    const passed = recording.findIndex(({ check }) => check?.verdict === 'pass')
    return passed < 0 ? [] : workOf(recording.slice(0, passed + 1))
  })
  // The last check decides. If its score is null the design has no score here, even if an earlier
  // check had one.
  const scores = designs.flatMap(({ recording }) => recording.findLast(({ check }) => check)?.check?.score ?? [])
  return {
    key,
    jobs: designs.length,
    averageMs: meanOf(times),
    timed: times.length,
    score: meanOf(scores),
    scored: scores.length,
  }
}

/** What is alike together, the largest group first. */
function grouped<Item>(items: readonly Item[], nameOf: (item: Item) => string): readonly [string, readonly Item[]][] {
  const groups = new Map<string, Item[]>()
  for (const item of items) groups.set(nameOf(item), [...(groups.get(nameOf(item)) ?? []), item])
  // The sort is stable, so groups of equal size stay in the order in which they first appeared.
  return [...groups].sort(([, a], [, b]) => b.length - a.length)
}

/**
 * A job that is no longer in the map, or has no format, shows its id.
 */
const nameOfJob = (id: string): string => jobEditorMap.jobs.find((job) => job.id === id)?.format ?? id

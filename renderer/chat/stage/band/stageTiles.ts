import type { AgentActivity, PageStage, PlannedPage } from 'renderer/bridge'

/** A page as the generation stage shows it: built, being built, or only planned. */
export interface StageTile {
  readonly key: string
  readonly ratio: number
  readonly url?: string
  readonly label: string
  readonly busy: boolean
}

interface StageTiles {
  readonly tiles: readonly StageTile[]
  /** The tiles that the agent looks at, a list for each check. */
  readonly lenses: readonly (readonly string[])[]
}

/** What the stage shows of the design's pages while the agent builds and checks them. */
export function stageTiles(
  stage: PageStage | null | undefined,
  activity: readonly AgentActivity[],
  planned: readonly PlannedPage[] = [],
): StageTiles {
  if (!stage) return { tiles: [], lenses: [] }
  const unbuilt = unbuiltPlannedPages(
    planned,
    stage.pages.map(({ name }) => name ?? ''),
  )
  const { building, buildingPlanned, checks } = splitAgentActivity(
    activity,
    stage.pages.map(({ id }) => id),
    unbuilt,
  )
  const named = new Set([...stage.touched, ...building, ...checks.flatMap((pages) => pages ?? [])])
  // A check of everything names every page.
  const isShown = (id: number) => named.has(id) || checks.some((pages) => !pages)

  const pages = stage.pages
    .filter(({ id, render }) => render || isShown(id))
    .map(({ id, name, ratio, render, stale }) => ({
      id,
      key: `page:${id}`,
      ratio,
      url: render ?? undefined,
      label: name ?? '',
      busy: building.has(id) || !!stale,
    }))
  const placeholders = planned.flatMap(({ label, width, height }, index) =>
    buildingPlanned.has(index)
      ? { key: `planned:${index}`, ratio: width > 0 && height > 0 ? width / height : 1, label, busy: true }
      : [],
  )
  const rendered = pages.filter(({ url }) => url)
  return {
    tiles: [...pages.map(({ id, ...tile }) => tile), ...placeholders],
    lenses: checks
      .map((ids) => rendered.filter(({ id }) => !ids || ids.includes(id)).map(({ key }) => key))
      .filter((keys) => keys.length > 0),
  }
}

/** Positions in the plan that no existing page stands for, in plan order. */
function unbuiltPlannedPages(planned: readonly PlannedPage[], pageNames: readonly string[]): number[] {
  const matches = matchPlannedPages(planned, pageNames)
  return planned.flatMap((_, index) => (matches[index] === undefined ? index : []))
}

/** The page that stands for each planned one: by name first, then whichever is left. The first page is never one of them. */
function matchPlannedPages(planned: readonly PlannedPage[], pageNames: readonly string[]): (number | undefined)[] {
  const free = new Map(pageNames.entries())
  free.delete(0)
  const take = (fits: (name: string) => boolean) => {
    const [page] = [...free].find(([, name]) => fits(name)) ?? []
    if (page !== undefined) free.delete(page)
    return page
  }
  const byName = planned.map(({ label }) => take((name) => plain(name) === plain(label)))
  return byName.map((page) => page ?? take(() => true))
}

const plain = (name: string) => name.toLowerCase().replace(/\s+/g, '')

interface AgentWork {
  readonly building: ReadonlySet<number>
  /** Positions in the plan. */
  readonly buildingPlanned: ReadonlySet<number>
  /** The page ids of each check, or nothing for a check of all pages. */
  readonly checks: readonly (readonly number[] | undefined)[]
}

function splitAgentActivity(
  activity: readonly AgentActivity[],
  pageIds: readonly number[],
  unbuilt: readonly number[],
): AgentWork {
  const building = new Set<number>()
  const buildingPlanned = new Set<number>()
  const checks: (readonly number[] | undefined)[] = []
  for (const { kind, pages, creates } of activity) {
    const ids = pages?.flatMap((position) => pageIds[position] ?? [])
    const nextPlanned = unbuilt[buildingPlanned.size]
    if (kind === 'check') {
      if (!ids || ids.length > 0) checks.push(ids)
    } else if ((creates !== false || !ids) && nextPlanned !== undefined) {
      buildingPlanned.add(nextPlanned)
    } else if (!creates) {
      for (const id of ids ?? []) building.add(id)
    }
  }
  return { building, buildingPlanned, checks }
}

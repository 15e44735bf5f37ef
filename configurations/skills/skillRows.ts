import { textBefore } from 'basics/words'
import { jobEditorMap } from '../jobs'
import { type PreviewView, previewViewsOf, resolvedPlacements } from '../placements'
import { editorSetups } from '../setups/editorCatalog'

/** What the studio can do about one job: where it is edited, and which of its places have safe zones and previews. */
export interface SkillRow {
  readonly id: string
  readonly job: string
  readonly category: string
  /** The setup's label. */
  readonly setup: string
  readonly size: string
  /** The names of the placements. */
  readonly placements: readonly string[]
  /** An entry for each placement that has either. */
  readonly zones: readonly ('zones' | 'advice')[]
  readonly previews: readonly PreviewView[]
}

export const skillRows: readonly SkillRow[] = jobEditorMap.jobs.map((job) => {
  const placements = resolvedPlacements.filter(({ jobs }) => jobs.includes(job.id))
  return {
    id: job.id,
    job: job.format,
    category: job.category,
    setup: editorSetups.find(({ id }) => id === job.setupId)?.label ?? job.setupId,
    size: job.canvasSizeLabel,
    placements: placements.map(({ name }) => name),
    zones: placements.flatMap(({ zones, advice }) => (zones.length > 0 ? ['zones'] : advice ? ['advice'] : [])),
    previews: previewViewsOf(placements).map(({ id }) => id),
  }
})

const hasZones = ({ zones }: SkillRow) => zones.includes('zones')
const hasPreview = ({ previews }: SkillRow) => previews.length > 0
const hasNeither = ({ zones, previews }: SkillRow) => zones.length === 0 && previews.length === 0

/** Figures over all jobs, whatever is filtered. */
export const skillTotals = {
  jobs: skillRows.length,
  setups: new Set(skillRows.map(({ setup }) => setup)).size,
  placements: new Set(skillRows.flatMap(({ placements }) => placements)).size,
  zones: skillRows.filter(hasZones).length,
  previews: skillRows.filter(hasPreview).length,
  neither: skillRows.filter(hasNeither).length,
}

export interface SkillFilter {
  readonly query: string
  readonly group: string
  readonly setup: string
  readonly only: '' | 'zones' | 'preview' | 'neither'
}

export const skillFilterDefaults: SkillFilter = { query: '', group: '', setup: '', only: '' }

export const skillOnlyFilters = [
  { value: 'zones', label: 'Has safe zones' },
  { value: 'preview', label: 'Has preview' },
  { value: 'neither', label: 'Neither yet' },
] as const

/** What several job categories have in common: "Social media" of "Social media / Instagram". */
export const categoryGroup = (category: string) => textBefore(category, ' / ').trim()

export function filterSkillRows(rows: readonly SkillRow[], filter: SkillFilter): readonly SkillRow[] {
  const query = filter.query.trim().toLowerCase()
  const passes = { '': () => true, zones: hasZones, preview: hasPreview, neither: hasNeither }[filter.only]
  return rows.filter(
    (row) =>
      (!filter.group || filter.group === categoryGroup(row.category)) &&
      (!filter.setup || filter.setup === row.setup) &&
      passes(row) &&
      [row.job, row.id, row.category, row.setup, row.size, ...row.placements].join(' ').toLowerCase().includes(query),
  )
}

export const skillColumns = [
  { key: 'job', heading: 'Job to be done' },
  { key: 'category', heading: 'Category' },
  { key: 'setup', heading: 'Editor configuration' },
  { key: 'size', heading: 'Size' },
  { key: 'placements', heading: 'Placements' },
  { key: 'zones', heading: 'Safe zones' },
  { key: 'previews', heading: 'Previews' },
] as const

type SkillColumn = (typeof skillColumns)[number]['key']

/** What a column sorts by; nothing where its cell is empty, so that such rows can go last. */
export function skillSortValue(row: SkillRow, column: SkillColumn): string | number | undefined {
  switch (column) {
    case 'placements':
      return row.placements.join(', ') || undefined
    case 'zones':
    case 'previews':
      return row[column].length || undefined
    default:
      return row[column] || undefined
  }
}

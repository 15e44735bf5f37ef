/*
 * Shows the skill catalogue as a read-only table that can be searched, narrowed and sorted. Rows
 * pass through two stages: `filterSkillRows` applies the one filter object held in `SkillsTable`,
 * then `useSortableRows` orders what is left and supplies the props for the column headings.
 * `SkillFilters` keeps no state and reports partial changes upwards, which are merged into that
 * object. The totals and the choices in the selects come from the whole catalogue when the module
 * loads, so they stay put while the table shrinks.
 */
import { previewViewLabels } from 'configurations/placements'
import {
  categoryGroup,
  filterSkillRows,
  type SkillFilter,
  type SkillRow,
  skillColumns,
  skillFilterDefaults,
  skillOnlyFilters,
  skillRows,
  skillSortValue,
  skillTotals,
} from 'configurations/skills'
import { type ReactNode, useMemo, useState } from 'react'
import { Totals } from '../figures/Totals'
import { SortHeader } from '../tables/SortHeader'
import { useSortableRows } from '../tables/useSortableRows'
import './skills.css'

/**
 * Read once at module load from the catalogue's own totals, so no filter changes these figures.
 * The footer is where the filtered count appears.
 */
const totals = [
  ['jobs to be done', skillTotals.jobs],
  ['editor configurations', skillTotals.setups],
  ['placements', skillTotals.placements],
  ['jobs with safe zones', skillTotals.zones],
  ['jobs with a preview', skillTotals.previews],
  ['jobs with neither yet', skillTotals.neither],
] as const

/**
 * Several categories can fall into one group, and a Set keeps one of each in the order of first
 * appearance. Built from the unfiltered rows, so that choosing one group doesn't remove the others
 * from the select.
 */
const groups = [...new Set(skillRows.map(({ category }) => categoryGroup(category)))]
const setups = [...new Set(skillRows.map(({ setup }) => setup))]

/** What the studio can do for every job: a report, in which nothing can be changed. */
export function SkillsTable() {
  // One object holds the query, group, setup and extra filter, so that a change to one is spread
  // over the rest and leaves them as they were.
  const [filter, setFilter] = useState(skillFilterDefaults)
  // Memoised because `useSortableRows` takes the array as a dependency: a fresh one on each render
  // would make it sort again each time.
  const filtered = useMemo(() => filterSkillRows(skillRows, filter), [filter])
  // `skillSortValue` is imported and so stays the same function, as the hook requires. Sorting
  // comes after filtering, and `rows.length` is therefore also the number of matches.
  const { rows, head } = useSortableRows(filtered, skillSortValue)
  return (
    <section className="flow-card flow-skills" role="tabpanel" aria-label="Skills">
      <header>
        <h2>Skills</h2>
        <p className="muted">
          Every job to be done, the editor it opens in, the placements it is for, and which of those have safe zones and
          previews.
        </p>
        <Totals className="skills-totals" totals={totals} />
      </header>
      <SkillFilters filter={filter} onChange={(change) => setFilter({ ...filter, ...change })} />
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard has to scroll it, too. */}
      <section className="skills-scroll scrolls" tabIndex={0} aria-label="Jobs">
        <table className="playground-table">
          <thead>
            <tr>
              {skillColumns.map(({ key, heading }) => (
                <SortHeader key={key} label={heading} {...head(key)} />
              ))}
            </tr>
          </thead>
          <tbody>
            {rows.map((row) => (
              <JobRow key={row.id} row={row} />
            ))}
            {rows.length === 0 && (
              <tr>
                <td className="skills-none" colSpan={skillColumns.length}>
                  No job matches these filters.
                </td>
              </tr>
            )}
          </tbody>
        </table>
      </section>
      <footer role="status" className="muted small tabular">
        {rows.length} of {skillRows.length} jobs
      </footer>
    </section>
  )
}

interface FilterProperties {
  readonly filter: SkillFilter
  /**
   * Takes just the fields that change; the parent merges them into the current filter.
   */
  readonly onChange: (change: Partial<SkillFilter>) => void
}

/**
 * All inputs are controlled by `filter`. The extra filters share the single field `only`, so at
 * most one is pressed: pressing another replaces it, and pressing the same one again sets it back
 * to an empty string.
 */
const SkillFilters = ({ filter, onChange }: FilterProperties) => (
  <div className="skills-filters">
    <input
      type="search"
      className="field"
      aria-label="Search jobs"
      placeholder="Search jobs, placements, sizes…"
      value={filter.query}
      onChange={({ target }) => onChange({ query: target.value })}
    />
    <FilterSelect
      label="Category"
      all="All categories"
      options={groups}
      value={filter.group}
      onChange={(group) => onChange({ group })}
    />
    <FilterSelect
      label="Editor configuration"
      all="All editor configurations"
      options={setups}
      value={filter.setup}
      onChange={(setup) => onChange({ setup })}
    />
    {skillOnlyFilters.map(({ value, label }) => (
      <button
        key={value}
        type="button"
        className="button"
        aria-pressed={filter.only === value}
        onClick={() => onChange({ only: filter.only === value ? '' : value })}
      >
        {label}
      </button>
    ))}
  </div>
)

interface SelectProperties {
  readonly label: string
  readonly all: string
  readonly options: readonly string[]
  /**
   * An empty string selects the first option, the one labelled with `all`. Otherwise it has to
   * equal one of `options` for the select to show it.
   */
  readonly value: string
  readonly onChange: (value: string) => void
}

/**
 * The listed options carry no value attribute, so the browser reports their text as the value.
 * Changing what is displayed would thus also change what is passed to the filter.
 */
const FilterSelect = ({ label, all, options, value, onChange }: SelectProperties) => (
  <select className="field" aria-label={label} value={value} onChange={({ target }) => onChange(target.value)}>
    <option value="">{all}</option>
    {options.map((option) => (
      <option key={option}>{option}</option>
    ))}
  </select>
)

const zoneLabels = { zones: 'Zones', advice: 'Advice only' }

/**
 * Cells must follow the order of `skillColumns`, which makes the headings. The last three are
 * `Pills`, which bring their own table cell. An empty size falls through `||` to the dash.
 */
const JobRow = ({ row }: { readonly row: SkillRow }) => (
  <tr>
    <td>
      <strong>{row.job}</strong>
      <small className="muted">{row.id}</small>
    </td>
    <td>{row.category}</td>
    <td>{row.setup}</td>
    <td>{row.size || none}</td>
    <Pills names={row.placements} />
    <Pills names={row.zones.map((entry) => zoneLabels[entry])} kind="skills-zones" />
    <Pills names={row.previews.map((view) => previewViewLabels[view])} kind="skills-preview" />
  </tr>
)

/**
 * Shared by `JobRow` and `Pills` for empty cells. It may stand below `JobRow` because it is read
 * when a row renders, after the whole module has been evaluated.
 */
const none: ReactNode = <span className="skills-none">—</span>

/**
 * Keys are positions, as equal names would collide as keys. An empty list gives a cell with the
 * dash, so the columns stay aligned.
 */
const Pills = ({ names, kind = '' }: { readonly names: readonly string[]; readonly kind?: string }) => (
  <td>
    {names.length > 0
      ? names.map((name, place) => (
          // A job may be for two places that show the same.
          <span key={place} className={`skills-pill ${kind}`}>
            {name}
          </span>
        ))
      : none}
  </td>
)

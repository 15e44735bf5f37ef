/*
 * Shows one sortable row per model with its designs, time to result and score. Headers come from
 * `columns`, and the sorting hook gets its values from `modelSortValue`, so both share the same
 * column keys. Missing times and scores stay null up to the cell, where words replace the bar.
 */
import { textBefore } from 'basics/words'
import type { AgentOverviewResult } from 'renderer/bridge'
import { providerPictures } from 'renderer/interface'
import { SortHeader } from '../tables/SortHeader'
import { useSortableRows } from '../tables/useSortableRows'
import { formatWorkTime } from '../usage/formatSeconds'
import { ShareBar } from './marks'

type ModelRow = AgentOverviewResult['models'][number]

/**
 * The order of the keys is the order of the headers. The body cells are written out by hand in the
 * same order, so a new or moved column must be changed in both places.
 */
const columns = {
  model: 'Model',
  jobs: 'Designs',
  time: 'Average time to result',
  score: 'Own score, of 10',
}

/** A key is "provider:model". */
const modelLabel = (key: string): string => (key ? key.slice(key.indexOf(':') + 1) : 'Unknown model')

/**
 * A provider without a picture gives undefined, and the icon falls back to an empty placeholder.
 */
const providerIconPath = (key: string): string | undefined => providerPictures[textBefore(key, ':')]

function modelSortValue(row: ModelRow, column: keyof typeof columns): string | number | null {
  switch (column) {
    case 'model':
      // Sorts by the name that is shown, so the provider prefix has no say. A key without a colon
      // is used whole, because `indexOf` gives -1 and the slice starts at 0.
      return modelLabel(row.key)
    case 'jobs':
      return row.jobs
    case 'time':
      return row.averageMs
    case 'score':
      return row.score
  }
}

export function ModelOverviewTable({ models }: { readonly models: readonly ModelRow[] }) {
  const { rows, head } = useSortableRows(models, modelSortValue)
  // Full length for the time bars: averages of 90 s and 30 s fill 1 and a third. The 1 prevents a
  // division by zero when no model has a time above 0.
  const longest = Math.max(1, ...models.map(({ averageMs }) => averageMs ?? 0))
  return (
    <table className="playground-table overview-models">
      <thead>
        <tr>
          {(Object.keys(columns) as (keyof typeof columns)[]).map((key) => (
            <SortHeader key={key} label={columns[key]} {...head(key)} />
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map(({ key, jobs, averageMs, timed, score, scored }) => (
          <tr key={key}>
            <td>
              <ModelIcon model={key} />
              <strong>{modelLabel(key)}</strong>
              <small className="muted">{key || 'not recorded'}</small>
            </td>
            <td className="tabular">{jobs}</td>
            <td>
              {averageMs === null ? (
                <span className="muted">no timed result</span>
              ) : (
                <>
                  <ShareBar share={averageMs / longest} />
                  {formatWorkTime(averageMs)} <small className="muted">{timed} timed</small>
                </>
              )}
            </td>
            <td>
              {score === null ? (
                <span className="muted">no checks yet</span>
              ) : (
                <>
                  <ShareBar share={score / 10} />
                  {score.toFixed(2)} <small className="muted">{scored} checked</small>
                </>
              )}
            </td>
          </tr>
        ))}
      </tbody>
    </table>
  )
}

function ModelIcon({ model }: { readonly model: string }) {
  const picture = providerIconPath(model)
  return picture ? (
    <img className="overview-model-icon" src={picture} alt="" />
  ) : (
    <span className="overview-model-icon" aria-hidden="true" />
  )
}

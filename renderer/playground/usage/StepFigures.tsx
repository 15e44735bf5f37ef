/*
 * Shows what the model requests behind a step read, wrote and took in time. Sums and request rows
 * cover the step's own requests, while the chart spans those of the whole turn. Both chart and
 * rows pick by the same index, counted through the turn, and `RequestFigures` details the picked
 * request. With a single request in the turn there is nothing to choose, so the chart and the row
 * buttons are dropped.
 */
import { useState } from 'react'
import { Figure } from '../figures/Figure'
import type { UsageRow, ViewerStep } from '../viewer/messages/viewerMessages'
import { formatSeconds } from './formatSeconds'
import { TokenChart } from './TokenChart'
import { tokenSegments } from './tokenChart'
import { inputTokens, percentFormat, sumField, usageNumberFormat } from './usageFormats'

const usageRowLabels = {
  cachedInput: 'Read from cache',
  input: 'Fresh input',
  cacheWrite: 'Written to cache',
  output: 'Written',
  reasoning: 'Of that, reasoning',
} as const

/**
 * Keeps the order in which the labels are written, which is thus the order on screen. The cast is
 * needed because `Object.keys` is typed as plain strings.
 */
const usageFields = Object.keys(usageRowLabels) as (keyof typeof usageRowLabels)[]

/** What the model requests of a step read and wrote. */
export function StepFigures({ step }: { readonly step: ViewerStep | undefined }) {
  // The pick is stored with its step, so it lapses by itself when another step is shown and no
  // effect is needed to reset it.
  const [pick, setPick] = useState<{ readonly step: ViewerStep; readonly index: number }>()
  if (!step) return <p className="muted">Click a step in the session to see what its model requests read and wrote.</p>
  const { requests, turnRequests, first, turn } = step
  if (requests.length === 0) return <p className="muted">No model requests are recorded for this step.</p>
  const count = turnRequests.length
  // Without a valid pick the step's last request is taken. With `first` 4 and 3 requests that is
  // index 6, titled "Request 7". A pick from the chart may lie outside this step, and then none of
  // the rows below is marked.
  const picked = pick?.step === step ? pick.index : first + requests.length - 1
  // Is `undefined` if the index lies beyond the list, in which case the details are left out.
  const request = turnRequests[picked]
  const choose = (index: number) => setPick({ step, index })
  return (
    <>
      {count > 1 && <TokenChart requests={turnRequests} selected={picked} onSelect={choose} turn={turn} />}
      {request && (
        <RequestFigures
          request={request}
          title={count === 1 ? "The step's model request" : `Request ${picked + 1} of ${count}`}
        />
      )}
      <fieldset>
        <legend>{requests.length === 1 ? 'Tokens' : 'Tokens · all requests'}</legend>
        <dl>
          {usageFields.map((field) => {
            // An `undefined` sum hides the figure, but a sum of 0 is still shown.
            const sum = sumField(requests, field)
            return (
              sum !== undefined && (
                <Figure key={field} name={usageRowLabels[field]} value={usageNumberFormat.format(sum)} />
              )
            )
          })}
          <Figure name="Time waiting for the model" value={formatSeconds(sumField(requests, 'ms') ?? 0)} />
        </dl>
      </fieldset>
      <fieldset>
        <legend>{requests.length === 1 ? 'Model request' : `${requests.length} model requests`}</legend>
        {requests.map((request, place) => (
          <RequestRow
            key={place}
            request={request}
            index={first + place}
            isPicked={first + place === picked}
            onPick={count > 1 ? choose : undefined}
          />
        ))}
      </fieldset>
    </>
  )
}

interface RowProperties {
  readonly request: UsageRow
  /**
   * Counted from 0 through the turn's requests, not the step's, so that it matches what the chart
   * selects.
   */
  readonly index: number
  readonly isPicked: boolean
  /** Nothing where there is no other to pick. */
  readonly onPick: ((index: number) => void) | undefined
}

function RequestRow({ request, index, isPicked, onPick }: RowProperties) {
  const content = (
    <>
      <span className="tabular">
        {index + 1} · at {formatSeconds(request.offset)} · {formatSeconds(request.ms)}
      </span>
      <span className="tabular">
        {usageNumberFormat.format(inputTokens(request))} in
        {request.output !== undefined && ` · ${usageNumberFormat.format(request.output)} out`}
      </span>
    </>
  )
  // Without a callback the same content is shown as plain text, not as a button.
  if (!onPick) return <div className="flow-figure">{content}</div>
  return (
    <button type="button" className="flow-request flow-figure" aria-pressed={isPicked} onClick={() => onPick(index)}>
      {content}
    </button>
  )
}

/** What one request wrote, and how much of the model's room it took. */
function RequestFigures({ request, title }: { readonly request: UsageRow; readonly title: string }) {
  // The empty object stands in when there are no segments, so that taking the fields apart doesn't
  // throw.
  const { output, reasoning, window } = tokenSegments(request) ?? {}
  // An output of 0 still counts as something to show; just a missing output together with a
  // missing window leaves nothing to frame.
  if (output === undefined && !window) return null
  return (
    <fieldset className="flow-picked">
      <legend>{title}</legend>
      <dl>
        {output !== undefined && (
          <Figure
            name="Written"
            value={`${usageNumberFormat.format(output)}${reasoning === undefined ? '' : ` · ${usageNumberFormat.format(reasoning)} reasoning`}`}
          />
        )}
        {window && (
          <Figure
            name="Context window in use"
            value={`${percentFormat.format(window.share)} of ${usageNumberFormat.format(window.tokens)}`}
          />
        )}
      </dl>
    </fieldset>
  )
}

/*
 * Offers to import or dismiss the designs of an earlier workspace and shows the progress, the
 * result or the error. Both actions go through run, which hides the buttons until the caller's
 * promise has settled. The offer comes from the caller, but the result is held here, so the
 * summary can outlive the offer. With neither of them left, the banner draws nothing.
 */
import { ClockCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ClockCounterClockwise'
import { messageOf } from 'basics/words'
import { type RefObject, useRef, useState } from 'react'
import type { FreshStart, ImportResult } from 'renderer/bridge'
import { SettingsStatus } from 'renderer/interface'
import { useFocusLeftBehind } from '../collection/useFocusLeftBehind'
import { importSummaryText } from './importSummaryText'
import './fresh-start.css'

interface Properties {
  readonly freshStart: FreshStart | null | undefined
  /**
   * Dismiss is shown only if this is true and the offer still stands.
   */
  readonly canDismiss: boolean
  /**
   * A rejection isn't passed on: its message appears in the banner and the buttons come back, so
   * the import can be tried again.
   */
  readonly onImport: () => Promise<ImportResult>
  readonly onDismiss: () => Promise<unknown>
  /** Where whoever has done with it goes on. */
  readonly above: RefObject<HTMLElement | null>
}

/** Offers to bring in the designs of an earlier workspace, and tells what came of it. */
export function FreshStartBanner({ freshStart, canDismiss, onImport, onDismiss, above }: Properties) {
  // While this isn't null the buttons aren't drawn, so a second action can't be started beside the
  // first.
  const [running, setRunning] = useState<'import' | 'dismiss' | null>(null)
  // Null until an import succeeds, and again after Close.
  const [result, setResult] = useState<ImportResult | null>(null)
  const [error, setError] = useState('')
  // The buttons are gone while an action runs.
  const nextStep = useRef<HTMLButtonElement>(null)
  // Import and Close share this ref and are never drawn together, so it points to whichever of
  // them is there when the action ends.
  useFocusLeftBehind(running !== null, nextStep)
  // If the caller withdraws the offer after 3 designs came in, the result still keeps the banner
  // open until Close clears it.
  const isOver = !freshStart && !result
  // Called before the early return below, since hooks must run on each render, also on the one
  // where the banner goes away.
  useFocusLeftBehind(!isOver, above)
  if (isOver) return null

  // Handles both actions alike. The catch turns a failure into text, so the last step is reached
  // in either case and the buttons return. Only an import leaves a result; after a dismissal the
  // banner goes when the caller withdraws the offer.
  const run = async (action: 'import' | 'dismiss') => {
    setError('')
    setRunning(action)
    try {
      if (action === 'import') setResult(await onImport())
      else await onDismiss()
    } catch (failure) {
      setError(messageOf(failure))
    }
    setRunning(null)
  }

  // While the offer stands, the summary is an extra line below it; without the offer it takes the
  // place of the title. The result counts as fine only if no file failed and none was skipped.
  return (
    <div className="fresh-start-banner card" role="status">
      <span className="fresh-start-icon">
        <ClockCounterClockwiseIcon size={20} />
      </span>
      <div className="fresh-start-body">
        {freshStart && (
          <>
            <p className="fresh-start-title">Bring in your earlier designs</p>
            <p className="fresh-start-text">
              Brisel starts with a new workspace. Your designs from before stay in the earlier one until you import
              them.
            </p>
          </>
        )}
        {running === 'import' && (
          <p className="fresh-start-progress">
            <span className="spinner" /> Importing your earlier designs…
          </p>
        )}
        {result && (
          <p className={freshStart ? 'fresh-start-result' : 'fresh-start-title'}>
            <SettingsStatus ok={result.failed === 0 && result.skipped === 0}>
              {importSummaryText(result)}
            </SettingsStatus>
          </p>
        )}
        {error && (
          <p className="fresh-start-error" role="alert">
            {error}
          </p>
        )}
        {freshStart && (
          <details className="fresh-start-details">
            <summary>Details</summary>
            <p className="fresh-start-notice">{freshStart.notice}</p>
          </details>
        )}
      </div>
      {!running && (
        <div className="fresh-start-actions">
          {freshStart && canDismiss && (
            <button type="button" className="button" onClick={() => run('dismiss')}>
              Dismiss
            </button>
          )}
          {freshStart ? (
            <button ref={nextStep} type="button" className="primary" onClick={() => run('import')}>
              Import my earlier designs
            </button>
          ) : (
            <button ref={nextStep} type="button" className="button" onClick={() => setResult(null)}>
              Close
            </button>
          )}
        </div>
      )}
    </div>
  )
}

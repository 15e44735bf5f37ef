import type { ReactNode } from 'react'
import { CaughtFailure } from './CaughtFailure'
import './region-error.css'

interface Properties {
  /** A phrase that completes "… could not be shown", such as "the chats". */
  readonly name: string
  /** What the region shows: a change tries again by itself. */
  readonly resetKey?: string
  /** A second way out, beside "Try again". */
  readonly back?: { readonly label: string; readonly go: () => void }
  /** A box in the flow of its surroundings rather than a notice that fills the region. */
  readonly compact?: boolean
  /** The region is the whole window. */
  readonly root?: boolean
  readonly children?: ReactNode
}

/** Keeps a failure within its region: the rest of the window goes on, and the person can retry or leave. */
export const RegionErrorBoundary = ({ name, resetKey, back, compact, root, children }: Properties) => (
  <CaughtFailure
    resetKey={resetKey}
    log={(error, stack) => console.error(`[brisel] ${name} could not be shown`, traceOf(error), stack)}
    notice={(message, retry) => (
      <div className={`region-error${compact ? ' is-compact' : ''}${root ? ' is-root' : ''}`} role="alert">
        <strong>This part couldn’t be shown</strong>
        <p>{message}</p>
        <div className="region-error-actions">
          <button type="button" className="button" onClick={retry}>
            Try again
          </button>
          {back && (
            <button type="button" className="quiet" onClick={back.go}>
              {back.label}
            </button>
          )}
        </div>
      </div>
    )}
  >
    {children}
  </CaughtFailure>
)

const traceOf = (error: unknown): string => (error instanceof Error ? error.stack || error.message : String(error))

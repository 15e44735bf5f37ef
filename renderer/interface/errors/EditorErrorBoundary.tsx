import type { ReactNode } from 'react'
import { CaughtFailure } from './CaughtFailure'
import './region-error.css'

interface Properties {
  readonly resetKey?: string
  readonly onCrash?: () => void
  readonly children?: ReactNode
}

/** Stands around one design editor. A new editor, by its key, gets a new chance; there is nothing to press. */
export const EditorErrorBoundary = ({ resetKey, onCrash, children }: Properties) => (
  <CaughtFailure
    resetKey={resetKey}
    log={(error, stack) => {
      console.error('[brisel] editor crashed', error, stack)
      onCrash?.()
    }}
    notice={(message) => (
      <div className="brisel-editor-error" role="alert">
        <strong>Editor needs attention</strong>
        <p>{message}</p>
      </div>
    )}
  >
    {children}
  </CaughtFailure>
)

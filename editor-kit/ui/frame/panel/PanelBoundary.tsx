import { ErrorBoundary, ErrorBoundaryContext } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type ReactNode, useContext, useLayoutEffect, useRef } from 'react'
import { CustomPanelError } from './CustomPanelError'

interface PartBoundaryProps {
  /** For the log. */
  readonly part: string
  /** What stands in the place of what failed; nothing without it. */
  readonly instead?: (error: unknown) => ReactNode
  readonly children?: ReactNode
}

/** A part of the interface that fails is missing alone. The editor and everything that nobody has saved yet stay. */
export function PartBoundary({ part, instead, children }: PartBoundaryProps) {
  const { log } = useEngineFacade()
  const told = useRef('')
  const tell = (error: unknown) => {
    const message = `${part} failed: ${error}`
    // It may fail in the same way at each new try.
    if (message !== told.current) log(message, 'Error')
    told.current = message
  }
  return (
    <ErrorBoundary onError={tell} fallback={(error) => <FailedPart>{instead?.(error)}</FailedPart>}>
      {children}
    </ErrorBoundary>
  )
}

interface PanelBoundaryProps {
  readonly panelId: string
  readonly children?: ReactNode
}

/** A panel whose content fails says so in its own place. */
export const PanelBoundary = ({ panelId, children }: PanelBoundaryProps) => (
  <PartBoundary part={`The panel '${panelId}'`} instead={(error) => <CustomPanelError error={error} />}>
    {children}
  </PartBoundary>
)

/** Until something else is selected or an edit is taken back: most parts fail on what one block holds. */
function FailedPart({ children }: { readonly children?: ReactNode }) {
  const { engine } = useEngineFacade()
  const reset = useContext(ErrorBoundaryContext)?.resetBoundary
  // At once: the person may go on before the browser has drawn this.
  useLayoutEffect(() => {
    if (!reset) return
    const stops = [engine.block.onSelectionChanged(reset), engine.editor.onHistoryUpdated(reset)]
    return () => {
      for (const stop of stops) stop()
    }
  }, [engine, reset])
  return children
}

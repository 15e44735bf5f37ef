import { ErrorBoundary, ErrorBoundaryContext } from 'editor-kit/ui/design-system'
import { useEngineFacade } from 'editor-kit/ui/editor-context'
import { type ReactNode, useContext, useLayoutEffect } from 'react'
import { CustomPanelError } from './CustomPanelError'

interface PanelBoundaryProps {
  readonly panelId: string
  readonly children?: ReactNode
}

/** A panel whose content fails says so in its own place. The editor and everything that nobody has saved yet stay. */
export function PanelBoundary({ panelId, children }: PanelBoundaryProps) {
  const { log } = useEngineFacade()
  return (
    <ErrorBoundary
      onError={(error) => log(`The panel '${panelId}' failed: ${error}`, 'Error')}
      fallback={(error) => <FailedPanel error={error} />}
    >
      {children}
    </ErrorBoundary>
  )
}

/** Until something else is selected or an edit is taken back: most panels fail on what one block holds. */
function FailedPanel({ error }: { readonly error: unknown }) {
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
  return <CustomPanelError error={error} />
}

import { Component, type ErrorInfo, type ReactNode } from 'react'
import { messageOf } from 'renderer/conversation'
import './region-error.css'

interface Properties {
  readonly resetKey?: string
  readonly children?: ReactNode
}

interface State {
  readonly error: string | null
}

/** Stands around one design editor. A new editor, by its key, gets a new chance; there is nothing to press. */
export class EditorErrorBoundary extends Component<Properties, State> {
  override state: State = { error: null }

  static getDerivedStateFromError(error: unknown): State {
    return { error: messageOf(error) }
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    console.error('[brisel] editor crashed', error, componentStack)
  }

  override componentDidUpdate(previous: Properties): void {
    if (this.state.error !== null && previous.resetKey !== this.props.resetKey) this.setState({ error: null })
  }

  override render(): ReactNode {
    const { error } = this.state
    if (error === null) return this.props.children
    return (
      <div className="brisel-editor-error" role="alert">
        <strong>Editor needs attention</strong>
        <p>{error}</p>
      </div>
    )
  }
}

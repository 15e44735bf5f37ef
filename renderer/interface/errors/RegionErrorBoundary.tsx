import { Component, type ErrorInfo, type ReactNode } from 'react'
import { messageOf } from 'renderer/conversation'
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

interface State {
  readonly error: string | null
}

/** Keeps a failure within its region: the rest of the window goes on, and the person can retry or leave. */
export class RegionErrorBoundary extends Component<Properties, State> {
  override state: State = { error: null }

  static getDerivedStateFromError(error: unknown): State {
    return { error: messageOf(error) }
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    const trace = error instanceof Error ? error.stack || error.message : String(error)
    console.error(`[brisel] ${this.props.name} could not be shown`, trace, componentStack)
  }

  override componentDidUpdate(previous: Properties): void {
    if (this.state.error !== null && previous.resetKey !== this.props.resetKey) this.retry()
  }

  private readonly retry = () => this.setState({ error: null })

  override render(): ReactNode {
    const { error } = this.state
    if (error === null) return this.props.children
    const { back, compact, root } = this.props
    return (
      <div className={`region-error${compact ? ' is-compact' : ''}${root ? ' is-root' : ''}`} role="alert">
        <strong>This part couldn’t be shown</strong>
        <p>{error}</p>
        <div className="region-error-actions">
          <button type="button" className="button" onClick={this.retry}>
            Try again
          </button>
          {back && (
            <button type="button" className="quiet" onClick={back.go}>
              {back.label}
            </button>
          )}
        </div>
      </div>
    )
  }
}

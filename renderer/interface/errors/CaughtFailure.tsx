import { messageOf } from 'basics/words'
import { Component, type ErrorInfo, type ReactNode } from 'react'

interface Properties {
  /** A change tries again by itself. */
  readonly resetKey?: string
  readonly log: (error: unknown, componentStack: ErrorInfo['componentStack']) => void
  /** What stands in place of the children that failed. */
  readonly notice: (message: string, retry: () => void) => ReactNode
  readonly children?: ReactNode
}

interface State {
  readonly message: string | null
}

/** Catches what its children throw while they are drawn. The boundaries of the window give it its words. */
export class CaughtFailure extends Component<Properties, State> {
  override state: State = { message: null }

  static getDerivedStateFromError(error: unknown): State {
    return { message: messageOf(error) }
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo): void {
    this.props.log(error, componentStack)
  }

  override componentDidUpdate(previous: Properties, { message }: State): void {
    // What failed only just now failed with the new key already.
    if (message !== null && previous.resetKey !== this.props.resetKey) this.retry()
  }

  /** A host that is back may have been all that was missing. */
  override componentDidMount(): void {
    window.addEventListener('online', this.retry)
  }

  override componentWillUnmount(): void {
    window.removeEventListener('online', this.retry)
  }

  private readonly retry = () => this.state.message !== null && this.setState({ message: null })

  override render(): ReactNode {
    const { message } = this.state
    return message === null ? this.props.children : this.props.notice(message, this.retry)
  }
}

/*
 * Catches errors thrown while its children render and draws a fallback in their place. Its context
 * lets descendants report other failures, such as from an event handler, and clear the failure
 * again. Both ways lead into the same state, which decides between children and fallback.
 */
import { Component, createContext, type ErrorInfo, type ReactNode } from 'react'

interface ErrorBoundaryState {
  readonly didCatch: boolean
  readonly error: unknown
}

const initialState: ErrorBoundaryState = { didCatch: false, error: null }

interface ErrorBoundaryContextValue extends ErrorBoundaryState {
  /** Shows the fallback for a failure that didn't happen while drawing. */
  showBoundary(error: unknown): void
  resetBoundary(): void
}

/**
 * Null where no boundary stands around the reader.
 */
export const ErrorBoundaryContext = createContext<ErrorBoundaryContextValue | null>(null)

interface ErrorBoundaryProps {
  readonly children?: ReactNode
  /** Shown instead of what failed; nothing without it. */
  readonly fallback?: ReactNode | ((error: unknown) => ReactNode)
  /**
   * Called for caught render errors only, not for those passed to showBoundary.
   */
  readonly onError?: (error: unknown, info: ErrorInfo) => void
  readonly onReset?: () => void
}

/** Keeps a failure inside the region that it stands around. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  override state = initialState

  static getDerivedStateFromError = (error: unknown): ErrorBoundaryState => ({ didCatch: true, error })

  override componentDidCatch(error: unknown, info: ErrorInfo) {
    this.props.onError?.(error, info)
  }

  /**
   * An arrow field, since it is handed out through the context and called without its instance.
   */
  readonly showBoundary = (error: unknown) => this.setState({ didCatch: true, error })

  readonly resetBoundary = () => {
    // Without a failure a reset does nothing, so onReset isn't called needlessly.
    if (!this.state.didCatch) return
    // Runs before the state is cleared, so the owner can remove the cause before the children are
    // drawn again.
    this.props.onReset?.()
    this.setState(initialState)
  }

  override render() {
    const { children, fallback = null } = this.props
    // The flag decides rather than the error, as null or undefined can be thrown too.
    const { didCatch, error } = this.state
    const shown = typeof fallback === 'function' ? () => fallback(error) : () => fallback
    // The provider stays around the fallback as well, so a retry button in it can call
    // resetBoundary.
    return (
      <ErrorBoundaryContext
        value={{ ...this.state, showBoundary: this.showBoundary, resetBoundary: this.resetBoundary }}
      >
        {didCatch ? shown() : children}
      </ErrorBoundaryContext>
    )
  }
}

export { ErrorBoundary, ErrorBoundaryContext, type ErrorBoundaryProps } from './ErrorBoundary'

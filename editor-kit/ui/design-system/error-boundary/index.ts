export { ErrorBoundary, ErrorBoundaryContext } from './ErrorBoundary'

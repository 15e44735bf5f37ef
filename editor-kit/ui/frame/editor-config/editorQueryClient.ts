import { QueryClient } from '@tanstack/react-query'

/** Keeps what was asked of asset sources and services. The person often leaves the window and comes back: nothing is asked again then. */
export const editorQueryClient = new QueryClient({ defaultOptions: { queries: { refetchOnWindowFocus: false } } })

export { InfiniteScrollAnchor } from './InfiniteScrollAnchor'

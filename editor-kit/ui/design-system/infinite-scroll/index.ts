export { InfiniteScrollAnchor, type InfiniteScrollAnchorProps } from './InfiniteScrollAnchor'

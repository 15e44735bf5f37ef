/*
 * Shows the anchor while a page loads, with 20 pixels kept free above and a callback without
 * effect.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { InfiniteScrollAnchor } from '.'

export default {
  part: 'InfiniteScrollAnchor',
  states: {
    loading: (
      <div style={{ paddingTop: 20, width: 160 }}>
        <InfiniteScrollAnchor onLoad={() => {}} hasMoreToLoad isLoading />
      </div>
    ),
  },
} satisfies Specimens

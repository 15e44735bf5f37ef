import { clamp } from 'basics/numbers'
import type { ReviewItem } from 'renderer/bridge'

interface ReviewPicture {
  readonly uri: string
  readonly url: string
}

/** The picture to show for an item, if there is one yet. */
export function shownReviewImage({ uri, url, replacement }: ReviewItem): ReviewPicture | undefined {
  return replacement ?? (uri && url ? { uri, url } : undefined)
}

interface Grid {
  readonly columns: number
  readonly rows: number
}

/** Three in a row, but four as a square. */
export function reviewGrid(count: number): Grid {
  const columns = count === 4 ? 2 : clamp(count, 1, 3)
  return { columns, rows: Math.max(Math.ceil(count / columns), 1) }
}

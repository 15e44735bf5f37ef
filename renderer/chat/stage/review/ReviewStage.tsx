/*
 * Shows either the grid of reviewed pictures or one of them enlarged, depending on whether an item
 * matches the remembered names. Those names are refreshed during rendering, so an opened item is
 * still found after its picture was replaced. Closing notes which picture was open, and an effect
 * gives that tile the focus once the grid is back.
 */
import { type CSSProperties, useEffect, useRef, useState } from 'react'
import type { ReviewItem } from 'renderer/bridge'
import { ReviewNote } from './ReviewNote'
import { ReviewSingle } from './ReviewSingle'
import '../shimmer.css'
import './ReviewStage.css'
import { reviewGrid, shownReviewImage } from './reviewItems'

interface ReviewStageProps {
  readonly items: readonly ReviewItem[]
}

const noUris: readonly string[] = []

/** Every name that an item goes by: its own, unless it never had a picture, and that of the picture in its place. */
const urisOf = ({ uri, replacement }: ReviewItem): readonly string[] =>
  [uri, replacement?.uri].flatMap((name) => name || [])

/** The pictures that wait for the person's approval: all of them side by side, or one at a time. */
export function ReviewStage({ items }: ReviewStageProps) {
  // The names of the opened item as last seen; an empty list means the grid.
  const [openUris, setOpenUris] = useState(noUris)
  const grid = useRef<HTMLDivElement>(null)
  const returnTo = useRef<string>(undefined)

  // One shared name is enough: an item known as "green" is still found when it goes by "green" and
  // "blue". Without a match the index is -1 and openItem undefined.
  const openIndex = items.findIndex((item) => urisOf(item).some((uri) => openUris.includes(uri)))
  const openItem = items[openIndex]
  // The names are compared as joined text below, since urisOf builds a new array each time and
  // comparing arrays would set the state on every render.
  const openPicture = openItem && shownReviewImage(openItem)
  // The view stays with its item, whichever new version arrives.
  if (openItem && urisOf(openItem).join() !== openUris.join()) setOpenUris(urisOf(openItem))

  useEffect(() => {
    // Runs after the grid is in the document again; the tile to focus doesn't exist while a single
    // picture is shown.
    if (openPicture || !returnTo.current) return
    grid.current?.querySelector<HTMLElement>(`[data-uri="${CSS.escape(returnTo.current)}"]`)?.focus()
    returnTo.current = undefined
  }, [openPicture])

  const close = () => {
    // Tiles are marked with the uri of the picture they show, so the item's own uri might not find
    // one that was replaced.
    returnTo.current = openPicture?.uri
    setOpenUris(noUris)
  }

  const { columns, rows } = reviewGrid(items.length)
  return (
    <div className="review-layer">
      <div className="review-stage">
        {openPicture ? (
          <ReviewSingle item={openItem} label={`Image ${openIndex + 1} of ${items.length}`} onClose={close} />
        ) : (
          <div className="review-grid" ref={grid} style={{ '--cols': columns, '--rows': rows } as CSSProperties}>
            {items.map((item, index) => (
              <ReviewTile
                key={item.uri || index}
                item={item}
                place={`${index + 1} of ${items.length}`}
                onOpen={() => setOpenUris(urisOf(item))}
              />
            ))}
          </div>
        )}
      </div>
    </div>
  )
}

interface ReviewTileProps {
  readonly item: ReviewItem
  /** Such as "2 of 4". */
  readonly place: string
  readonly onOpen: () => void
}

function ReviewTile({ item, place, onOpen }: ReviewTileProps) {
  const { regenerating, failed, ratio } = item
  const picture = shownReviewImage(item)
  const shimmer = regenerating && <span className="generation-shimmer review-shimmer" />
  // Without a picture there is nothing to open, so the tile is a labelled image instead of a
  // button. It takes its shape from the item's ratio, or is square.
  if (!picture) {
    return (
      <div
        className={failed ? 'review-tile is-pending is-failed' : 'review-tile is-pending'}
        role="img"
        aria-label={`Image ${place}, ${failed ? "couldn't generate" : 'generating'}`}
        style={{ '--ratio': ratio ?? 1 } as CSSProperties}
      >
        {shimmer}
        {failed && <ReviewNote text="Couldn't generate" />}
      </div>
    )
  }
  return (
    <button
      type="button"
      className={regenerating ? 'review-tile is-regenerating' : 'review-tile'}
      data-uri={picture.uri}
      aria-label={`Open image ${place}${regenerating ? ', regenerating' : ''}`}
      title={failed ? "Couldn't regenerate" : undefined}
      onClick={onOpen}
    >
      <img src={picture.url} alt="" draggable={false} />
      {shimmer}
      {failed && <ReviewNote />}
    </button>
  )
}

/*
 * Draws one item as two sibling buttons, a face that opens it and a trigger for its `TileMenu`.
 * Whether the menu is open is the owner's state: click, arrow key and the menu's own closing all
 * go through `onMenuOpenChange`, and nothing changes until `menuOpen` comes back different.
 * `useFocusOfLostTile` finds tiles by `data-tile-id` and by the class names of the two buttons, so
 * these must change together with it.
 */
import { DotsThreeIcon } from '@phosphor-icons/react/dist/csr/DotsThree'
import { PushPinIcon } from '@phosphor-icons/react/dist/csr/PushPin'
import { type KeyboardEvent, type ReactNode, type RefObject, useId, useRef } from 'react'
import { Facts } from 'renderer/interface'
import { TileMenu, type TileMenuEntry } from './TileMenu'
import './library-tile.css'

interface LibraryTileProperties {
  /**
   * Must be unique within a collection, since a tile that moved is found again by it and the first
   * match wins.
   */
  readonly id: string
  readonly kind: 'design' | 'style'
  readonly title: string
  readonly thumbnail: ReactNode
  readonly badges?: ReactNode
  readonly icon?: ReactNode
  readonly meta: readonly ReactNode[]
  readonly pinned?: boolean
  readonly onOpen: () => void
  /** What `onOpen` does with it. */
  readonly deed?: 'Open' | 'Select'
  /**
   * The entries, like the note, the error and the disabled state below, are drawn only while the
   * menu is open.
   */
  readonly menu: readonly TileMenuEntry[]
  readonly menuOpen: boolean
  readonly onMenuOpenChange: (open: boolean) => void
  readonly menuNote?: string
  readonly menuError?: string
  readonly menuDisabled?: boolean
  /** The menu's trigger, for an owner that gives the focus back to it. */
  readonly triggerRef?: RefObject<HTMLButtonElement | null>
  /** What belongs to the tile and stands over the window, such as a dialog. */
  readonly children?: ReactNode
}

/** One item of a collection: a face that opens it, and a menu of what else can be done with it. */
export function LibraryTile(properties: LibraryTileProperties) {
  const { id, kind, title, thumbnail, badges, icon, meta, pinned = false, onOpen, deed = 'Open', children } = properties
  const { menuOpen, onMenuOpenChange, triggerRef } = properties
  const ownTrigger = useRef<HTMLButtonElement>(null)
  // `TileMenu` needs a trigger to place itself by and to give the focus back to, so the tile falls
  // back to its own ref when the owner passes none.
  const trigger = triggerRef ?? ownTrigger
  // Prefixes the element ids, so that `aria-describedby` and `aria-controls` point into this tile
  // and not into another one on the same page.
  const ids = useId()
  const [metaId, menuId] = [`${ids}-meta`, `${ids}-menu`]
  const openFromKey = (event: KeyboardEvent) => {
    // Only the down arrow is handled here, since Enter and Space already reach a button as a
    // click. With the menu open the key is left alone.
    if (event.key !== 'ArrowDown' || menuOpen) return
    // Keeps the arrow from also scrolling the page.
    event.preventDefault()
    onMenuOpenChange(true)
  }
  return (
    <article className="library-tile" data-tile-id={id} data-kind={kind} data-pinned={pinned}>
      <button
        type="button"
        className="library-tile-open"
        aria-label={`${deed} ${title}`}
        aria-describedby={metaId}
        onClick={onOpen}
      >
        <span className="library-tile-thumb">
          {thumbnail}
          {badges && <span className="library-tile-badges">{badges}</span>}
        </span>
        <span className="library-tile-row">
          {icon && <span className="library-tile-icon">{icon}</span>}
          <h3 className="library-tile-title" title={title}>
            {title}
          </h3>
          <Facts className="library-tile-meta" id={metaId} facts={meta}>
            {pinned && (
              <PushPinIcon className="library-tile-pin" size={14} weight="fill" role="img" aria-label="Pinned" />
            )}
          </Facts>
        </span>
      </button>
      <button
        ref={trigger}
        type="button"
        className="library-tile-menu-trigger icon-button"
        aria-label={`Actions for ${title}`}
        aria-haspopup="menu"
        aria-expanded={menuOpen}
        aria-controls={menuOpen ? menuId : undefined}
        onClick={() => onMenuOpenChange(!menuOpen)}
        onKeyDown={openFromKey}
      >
        <DotsThreeIcon size={22} weight="bold" />
      </button>
      {menuOpen && (
        <TileMenu
          id={menuId}
          label={`Actions for ${title}`}
          trigger={trigger}
          entries={properties.menu}
          note={properties.menuNote}
          error={properties.menuError}
          disabled={!!properties.menuDisabled}
          onClose={() => onMenuOpenChange(false)}
        />
      )}
      {children}
    </article>
  )
}

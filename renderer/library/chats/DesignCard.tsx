/*
 * Draws one conversation as a `LibraryTile`. `useCardActions` holds what is open and what is
 * running, `menuOf` turns that into menu entries, and `Preview` chooses the picture. An entry
 * either runs its action at once through `onAction` or opens `CardDialog`, which is drawn as a
 * child of the tile and works on the same `actions` object. While `busy`, the edit time gives way
 * to a working label and the menu's entries are disabled.
 */
import { CopyIcon } from '@phosphor-icons/react/dist/csr/Copy'
import { PencilSimpleIcon } from '@phosphor-icons/react/dist/csr/PencilSimple'
import { PushPinIcon } from '@phosphor-icons/react/dist/csr/PushPin'
import { PushPinSlashIcon } from '@phosphor-icons/react/dist/csr/PushPinSlash'
import { TrashIcon } from '@phosphor-icons/react/dist/csr/Trash'
import type { DesignSummary, StyleSummary, Time } from 'renderer/bridge'
import { JobTypeIcon } from 'renderer/interface'
import { designTime, designTypeLabel, designTypeOf, mosaicLayout, tabThumbnailUrl } from 'renderer/rules'
import { EditedTime } from '../collection/EditedTime'
import { LibraryTile } from '../collection/LibraryTile'
import { memoTile } from '../collection/memoTile'
import type { TileMenuEntry } from '../collection/TileMenu'
import { Picture } from '../pictures/Picture'
import { RecentMosaic } from '../pictures/RecentMosaic'
import { StylePicture } from '../pictures/StylePicture'
import { TabCount } from '../pictures/TabCount'
import { CardDialog } from './CardDialog'
import type { DesignAction } from './designAction'
import { type CardActions, useCardActions } from './useCardActions'

interface Properties {
  readonly design: DesignSummary
  /** The style that the conversation is about. */
  readonly kit?: StyleSummary
  /** The agent works on it: nothing can be changed meanwhile. */
  readonly busy: boolean
  /**
   * The one property whose change alone may leave the card as it is, as long as the edited label
   * reads the same.
   */
  readonly now: Time
  readonly onOpen: (design: DesignSummary) => void
  readonly onAction: (design: DesignSummary, ...action: DesignAction) => Promise<unknown>
}

/**
 * `memoTile` compares the other properties by identity. An `onOpen` or `onAction` made anew on
 * each drawing of the parent would redraw every card, so they should be stable. The second
 * argument must give the same time that `EditedTime` shows, or the label could go stale.
 */
export const DesignCard = memoTile(
  function DesignCard({ design, kit, busy, now, onOpen, onAction }: Properties) {
    const actions = useCardActions(design, onAction)
    // Without a picture there is nothing yet that could be of a type.
    const type = design.thumbnail ? designTypeOf(design) : null
    // A missing count is taken as 0. The badge needs at least 2: with 0 or 1 the comparison gives
    // `false`, which React doesn't draw.
    const tabCount = design.tabCount ?? 0
    const edited = busy ? (
      <span className="activity-glimmer">Working…</span>
    ) : (
      <EditedTime time={designTime(design)} now={now} />
    )
    return (
      <LibraryTile
        id={design.id}
        kind="design"
        title={design.title}
        thumbnail={<Preview design={design} kit={kit} busy={busy} />}
        badges={tabCount > 1 && <TabCount count={tabCount} />}
        icon={type && <JobTypeIcon type={type} size={20} />}
        meta={type ? [designTypeLabel(type), edited] : [edited]}
        pinned={!!design.pinned}
        onOpen={() => onOpen(design)}
        menu={menuOf(design, actions)}
        menuOpen={actions.menuOpen}
        onMenuOpenChange={actions.setMenuOpen}
        menuNote={busy ? 'Available when this job finishes.' : undefined}
        menuError={actions.error}
        menuDisabled={busy || actions.working}
        triggerRef={actions.trigger}
      >
        {actions.editing && <CardDialog design={design} busy={busy} editing={actions.editing} actions={actions} />}
      </LibraryTile>
    )
  },
  ({ design }) => designTime(design),
)

/**
 * Tries the pictures in order: the mosaic, the style's picture, then the thumbnail with a text
 * inside it. A busy card skips the style's picture, so that it can reach the text about the design
 * being created.
 */
function Preview({ design, kit, busy }: Pick<Properties, 'design' | 'kit' | 'busy'>) {
  const split = design.kind === 'brand' ? null : mosaicLayout(design, tabThumbnailUrl)
  if (split) return <RecentMosaic split={split} className="library-tile-mosaic" layoutClass="library-tile-mosaic" />
  if (kit && !busy) return <StylePicture kit={kit} />
  return (
    <Picture src={design.thumbnail}>
      <span className={`library-tile-empty${busy ? ' activity-glimmer' : ''}`}>
        {busy ? 'Creating your design…' : 'No preview yet'}
      </span>
    </Picture>
  )
}

/**
 * Pin and duplicate act straight from the menu, which `run` closes only on success. Rename and
 * delete merely switch to a dialog, so nothing has reached the host yet when they are selected.
 */
const menuOf = ({ id, pinned }: DesignSummary, { run, edit }: CardActions): readonly TileMenuEntry[] => [
  {
    label: pinned ? 'Unpin' : 'Pin',
    Icon: pinned ? PushPinSlashIcon : PushPinIcon,
    // Sends the wanted state rather than a toggle. A design whose `pinned` is undefined counts as
    // not pinned and is sent `true`.
    onSelect: () => run('pinDesign', { id, pinned: !pinned }),
  },
  { label: 'Rename', Icon: PencilSimpleIcon, onSelect: () => edit('rename') },
  { label: 'Duplicate', Icon: CopyIcon, onSelect: () => run('duplicateDesign', { id }) },
  { label: 'Delete', Icon: TrashIcon, danger: true, onSelect: () => edit('delete') },
]

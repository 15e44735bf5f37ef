/*
 * Lists the orders that the constructor of `ComponentOrders` hands to `set`, one for each view,
 * clip type or row kind. Ids are written as short names that get their common prefix from `below`.
 * None of the contexts names an edit mode, so a request that does name one finds none of these
 * orders.
 */
import type { AreaId } from './interfaceAreas'
import type { OrderEntry } from './OrderComponent'
import type { OrderContext } from './OrderContext'

const separator = 'zv.zelvan.separator'

/** Ids below a common one; a dash stands for a separator. */
const below = (prefix: string, names: string): OrderEntry[] =>
  names.split(' ').map((name) => (name === '-' ? separator : `${prefix}.${name}`))

/**
 * This text is both the area's id and the prefix of its components' ids, so the two change
 * together.
 */
const captions = 'zv.zelvan.caption.panel'
const clips = 'zv.zelvan.video.clip.menu'
const layers = 'zv.zelvan.layerList.menu'

/**
 * Header and content have the same id, so a matcher by id selects both; `key` tells them apart.
 * `header('tabs')` holds one child, `zv.zelvan.caption.panel.tabs`.
 */
const header = (names: string): OrderEntry => ({
  id: 'zv.zelvan.section',
  key: `${captions}.header`,
  children: below(captions, names),
})
/**
 * `scrollable` is payload, kept with the entry through `normalizeEntry`.
 */
const content = (names: string): OrderEntry => ({
  id: 'zv.zelvan.section',
  key: `${captions}.content`,
  scrollable: true,
  children: below(captions, names),
})

/** What the areas with views of their own begin with, and keep when the editor is reset. */
export const defaultOrders: readonly { area: AreaId; context: OrderContext; order: readonly OrderEntry[] }[] = [
  { area: captions, context: { view: 'create' }, order: [content('create import')] },
  { area: captions, context: { view: 'edit' }, order: [header('tabs'), content('captions add')] },
  { area: captions, context: { view: 'style' }, order: [header('tabs'), content('presets')] },
  {
    area: clips,
    context: { clipType: 'clip' },
    order: below(
      clips,
      'moveLeft moveRight - setAsOverlay - mute trim separateAudio - replace placeholder duplicate delete',
    ),
  },
  {
    area: clips,
    context: { clipType: 'overlay' },
    order: below(
      clips,
      'bringForward sendBackward - setAsClip - mute trim separateAudio - replace placeholder duplicate delete',
    ),
  },
  { area: clips, context: { clipType: 'caption' }, order: below(clips, 'caption.merge caption.add - delete') },
  {
    area: layers,
    context: { rowKind: 'layer' },
    order: below(layers, 'rename duplicate delete - group ungroup - bringToFront bringForward sendBackward sendToBack'),
  },
  {
    area: layers,
    context: { rowKind: 'page' },
    order: below(layers, 'rename duplicate delete - page.addAbove page.addBelow'),
  },
]

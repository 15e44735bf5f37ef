import type { ContextField, OrderContext } from './OrderContext'

interface InterfaceArea {
  /** The area keeps an order for each of these places; the first is meant when none is named, unless one must be. */
  readonly positions?: readonly string[]
  readonly needsPosition?: boolean
  readonly field?: ContextField
  /** The context that is meant when none is named. */
  readonly byDefault: OrderContext
}

const byEditMode: InterfaceArea = { byDefault: { editMode: 'Transform' } }

const areas = {
  'zv.zelvan.dock': { ...byEditMode, positions: ['left', 'right', 'bottom'] },
  'zv.zelvan.inspector.bar': byEditMode,
  'zv.zelvan.canvas.menu': byEditMode,
  'zv.zelvan.navigation.bar': byEditMode,
  'zv.zelvan.canvas.bar': { ...byEditMode, positions: ['top', 'bottom'], needsPosition: true },
  'zv.zelvan.caption.panel': { field: 'view', byDefault: { view: 'edit' } },
  'zv.zelvan.video.clip.menu': { field: 'clipType', byDefault: { clipType: 'clip' } },
  'zv.zelvan.video.timeline.controls.bar': byEditMode,
  'zv.zelvan.layerList.menu': { field: 'rowKind', byDefault: { rowKind: 'layer' } },
} satisfies Record<string, InterfaceArea>

/** The parts of the interface that show an order of registered components. */
export type AreaId = keyof typeof areas

export const interfaceAreas: Readonly<Record<AreaId, InterfaceArea>> = areas
export const areaIds = Object.keys(areas) as readonly AreaId[]
export const isAreaId = (id: string): id is AreaId => Object.hasOwn(areas, id)

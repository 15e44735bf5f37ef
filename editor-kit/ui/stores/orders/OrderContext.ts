/** For which state of the editor an order stands: the engine's edit mode, and for three areas a view of their own. */
export interface OrderContext {
  readonly editMode?: string
  /** Of the caption panel. */
  readonly view?: 'create' | 'edit' | 'style'
  /** Whether the caption panel's rows say when they are read. */
  readonly showTimings?: boolean
  /** Of the clip's menu. */
  readonly clipType?: 'clip' | 'overlay' | 'caption'
  /** Of the layer list's menu. */
  readonly rowKind?: 'layer' | 'page'
}

/** The field by which the orders of an area differ, beside the edit mode. */
export type ContextField = 'view' | 'clipType' | 'rowKind'

/** Whether an order that was set for one context answers a request for another. */
export const matchesOrderContext = (stored: OrderContext, request: OrderContext, field?: ContextField): boolean =>
  (request.editMode === undefined || stored.editMode === request.editMode) &&
  (!field || request[field] === undefined || stored[field] === request[field])

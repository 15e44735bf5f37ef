import type { StyleDocument, TextStyle } from 'renderer/bridge'

/** The list with the one item changed that `matches`; nothing when there is none, or when the change is refused. */
export function withChanged<Item>(
  items: readonly Item[],
  matches: (item: Item) => boolean,
  change: (item: Item) => Item | undefined,
): readonly Item[] | undefined {
  const at = items.findIndex(matches)
  const item = items[at]
  const changed = item === undefined ? undefined : change(item)
  return changed && items.with(at, changed)
}

export function withTextStyle(
  document: StyleDocument,
  role: string,
  change: (textStyle: TextStyle) => TextStyle | undefined,
): StyleDocument | undefined {
  const textStyles = withChanged(document.textStyles, ({ id }) => id === role, change)
  return textStyles && { ...document, textStyles }
}

/** The members that an edit states, without those that were left out. */
export const stated = <Fields extends object>(fields: Fields): Partial<Fields> =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Partial<Fields>

/** The first that is neither absent nor null; null without one. */
export const firstStated = <Value>(...values: readonly (Value | null | undefined)[]): Value | null =>
  values.find((value): value is Value => value != null) ?? null

import { Children, Fragment, isValidElement, type ReactNode } from 'react'

/** Something that stands in a list: an option, or what is between them. */
export interface ListRow {
  readonly key: string
  readonly content: ReactNode
  /** The option's place among the options, −1 for anything else. */
  readonly index: number
}

export interface ListOption {
  readonly value: unknown
  readonly isDisabled: boolean
}

interface ListContent {
  /** In pieces, of which only those in sight are drawn. */
  readonly pieces: readonly (readonly ListRow[])[]
  readonly options: readonly ListOption[]
}

const pieceLength = 16

/** Reads what a list is given: whatever takes a `value` is an option. */
export function readList(children: ReactNode): ListContent {
  const rows: ListRow[] = []
  const options: ListOption[] = []
  const read = (nodes: ReactNode, prefix: string) =>
    Children.forEach(nodes, (content, position) => {
      if (content === null || content === undefined) return
      const props = isValidElement<Record<string, unknown>>(content) ? content.props : {}
      const key = `${prefix}${(isValidElement(content) && content.key) || position}`
      if (isValidElement(content) && content.type === Fragment) return read(props.children as ReactNode, `${key}/`)
      const isOption = 'value' in props
      rows.push({ key, content, index: isOption ? options.length : -1 })
      if (isOption) options.push({ value: props.value, isDisabled: props['data-disabled'] === 'true' })
    })
  read(children, '')
  const pieces: ListRow[][] = []
  for (let start = 0; start < rows.length; start += pieceLength) pieces.push(rows.slice(start, start + pieceLength))
  return { pieces, options }
}

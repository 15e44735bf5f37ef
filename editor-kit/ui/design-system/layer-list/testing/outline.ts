import type { LayerRowNode } from '../rows/LayerRowNode'

const kinds = { P: 'page', G: 'group', T: 'track' } as const

/**
 * Rows from an outline, for tests: one a line, indented by blanks. Names beginning with P, G or T are pages, groups and tracks; `+`
 * marks a collapsed row, `!` a locked one. A row's id is its position, counted from 1.
 */
export function outline(text: string): readonly (LayerRowNode & { readonly name: string })[] {
  const lines = text.split('\n').filter((line) => line.trim())
  const margin = Math.min(...lines.map((line) => line.search(/\S/)))
  const depths = lines.map((line) => line.search(/\S/) - margin)
  const locked: boolean[] = []
  return lines.map((line, index) => {
    const name = line.trim()
    const depth = depths[index]!
    const isCollapsed = name.includes('+')
    const isExpanded = !isCollapsed && (depths[index + 1] ?? 0) > depth
    const isLockedByAncestor = locked[depth - 1] ?? false
    locked[depth] = isLockedByAncestor || name.includes('!')
    return {
      id: index + 1,
      name: name.replace(/[+!]/g, ''),
      depth,
      kind: kinds[name[0] as keyof typeof kinds] ?? 'leaf',
      hasChildren: isCollapsed || isExpanded,
      isExpanded,
      isLocked: name.includes('!'),
      isLockedByAncestor,
      isHiddenByAncestor: false,
    }
  })
}

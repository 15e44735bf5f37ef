/*
 * Holds a tree of layers in state and carries out each request of the layer list on it, so the
 * list can be used without a real editor around it. The tree is flattened into rows by
 * `shownRows`; the list draws them and calls back with ids, and the handlers build a new tree or a
 * new selection from those. Each new tree makes new rows and is reported to `onLayersChange`.
 * Range selection needs the anchor that an earlier replace or toggle has left.
 */
import { useCallback, useEffect, useMemo, useState } from 'react'
import { LayerGhostContent, LayerList, type LayerListProps, LayerListRow, LayerMenuTrigger } from '..'
import type { LayerRowNode } from '../rows/LayerRowNode'
import { changeLayer, type DemoLayer, moveLayers, rootId, shownRows } from './demoLayers'

export const labels = {
  expand: 'Expand',
  collapse: 'Collapse',
  hide: 'Hide',
  show: 'Show',
  lock: 'Lock',
  unlock: 'Unlock',
  fixedTop: 'Always in front',
  fixedBottom: 'Always behind',
}

const icons = { page: '@zelvan/File', group: '@zelvan/Group', track: '@zelvan/Timeline', leaf: '@zelvan/Image' }

type Row = ReturnType<typeof shownRows>[number]

/**
 * The cast relies on the rows coming from `shownRows`, which puts the `layer` on each; `nodes`
 * passed in through the props would have to carry it too.
 */
const appearanceOf = (node: LayerRowNode) => {
  const { name, kind, isHidden, fixed } = (node as Row).layer
  return {
    label: name,
    typeLabel: 'Image',
    icon: icons[kind],
    isVisible: !isHidden,
    canHide: kind !== 'page',
    canLock: true,
    fixed,
  }
}
/**
 * Made outside the component, so the list gets the same function with each render.
 */
const renderRow: LayerListProps['renderRow'] = (node, row) => (
  <LayerListRow {...row} node={node} appearance={appearanceOf(node)} />
)
const renderGhost = (node: LayerRowNode) => <LayerGhostContent {...appearanceOf(node)} />
/**
 * With -1 the trigger is left out of the Tab order but can still take the focus from a click or a
 * script.
 */
const renderMenu = (_: LayerRowNode, isTabStop: boolean) => (
  <LayerMenuTrigger aria-label="Layer options" tabIndex={isTabStop ? 0 : -1} />
)
const renderThumbnail = () => <span style={{ background: 'var(--ozm-static-bleed)', height: 12, width: 16 }} />

/**
 * The list's own props are optional because the component supplies them; one that is given wins,
 * since `props` is spread last.
 */
export interface SortableLayersProps extends Partial<LayerListProps> {
  readonly layers: readonly DemoLayer[]
  readonly selected?: readonly number[]
  readonly hasThumbnails?: boolean
  readonly onLayersChange?: (layers: readonly DemoLayer[]) => void
}

/** A layer list whose owner does what it asks for. */
export function SortableLayers({
  layers: given,
  selected,
  hasThumbnails,
  onLayersChange,
  ...props
}: SortableLayersProps) {
  // `layers` and `selected` count only for the first render; later values of these props leave the
  // state as it is.
  const [layers, setLayers] = useState(given)
  const [selection, setSelection] = useState<ReadonlySet<number>>(new Set(selected))
  const [anchor, setAnchor] = useState<number>()
  const [focusedId, setFocused] = useState<number>()
  const [editingId, setEditing] = useState<number>()
  const nodes = useMemo(() => shownRows(layers), [layers])
  // Runs after the first render too, so the owner hears of the given layers before anything has
  // changed. An `onLayersChange` made anew with each render would be called each time.
  useEffect(() => onLayersChange?.(layers), [layers, onLayersChange])
  const change = useCallback(
    (id: number, by: (layer: DemoLayer) => Partial<DemoLayer>) => setLayers((current) => changeLayer(current, id, by)),
    [],
  )
  // Gives -1 for undefined and for a row that is not shown, such as one within a collapsed group.
  const indexOf = (wanted: number | undefined) => nodes.findIndex(({ id }) => id === wanted)

  const remove = () => setLayers((current) => removeLayers(current, selection))
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: stands in for the editor around, which answers further keys.
    <div style={{ height: '100%' }} onKeyDown={({ key }) => key === 'Delete' && remove()}>
      <LayerList
        mode="combined"
        labels={labels}
        aria-label="Layers"
        nodes={nodes}
        rootId={rootId}
        selection={selection}
        focusedId={focusedId}
        editingId={editingId}
        onEditingIdChange={setEditing}
        onFocusChange={setFocused}
        onSelect={(id, mode) => {
          // A range leaves the anchor alone, so that a further range starts from the same row and
          // can shrink as well as grow.
          if (mode !== 'range') setAnchor(id)
          if (mode === 'replace') setSelection(new Set([id]))
          if (mode === 'toggle')
            setSelection(
              (current) => new Set(current.has(id) ? [...current].filter((each) => each !== id) : [...current, id]),
            )
          if (mode !== 'range') return
          // The ends may come in either order: anchor at 4 and row at 1 give `slice(1, 5)`, rows 1
          // to 4. Without a shown anchor its end is -1, which is raised to 0, so the range starts
          // at the first row.
          const ends = [indexOf(anchor), indexOf(id)]
          setSelection(
            new Set(nodes.slice(Math.max(Math.min(...ends), 0), Math.max(...ends) + 1).map((node) => node.id)),
          )
        }}
        onSelectAll={() => setSelection(new Set(nodes.map(({ id }) => id)))}
        onToggleVisible={(id) => change(id, ({ isHidden }) => ({ isHidden: !isHidden }))}
        onToggleLocked={(id) => change(id, ({ isLocked }) => ({ isLocked: !isLocked }))}
        onToggleExpand={(id) => change(id, ({ isOpen }) => ({ isOpen: !isOpen }))}
        onRename={(id, name) => change(id, () => ({ name }))}
        onMove={(ids, target) => setLayers((current) => moveLayers(current, ids, target))}
        onArrange={(direction) => setLayers((current) => arrange(current, selection, direction))}
        renderRow={renderRow}
        renderRowMenu={renderMenu}
        renderGhostContent={renderGhost}
        renderThumbnail={hasThumbnails ? renderThumbnail : undefined}
        {...props}
      />
    </div>
  )
}

/**
 * A removed layer takes all below it along, as only the layers that stay are searched further.
 */
const removeLayers = (layers: readonly DemoLayer[], ids: ReadonlySet<number>): readonly DemoLayer[] =>
  layers.filter(({ id }) => !ids.has(id)).map((layer) => ({ ...layer, children: removeLayers(layer.children, ids) }))

/** Moves the selected layers among their siblings. */
function arrange(
  layers: readonly DemoLayer[],
  selection: ReadonlySet<number>,
  direction: 'forward' | 'backward' | 'front' | 'back',
): readonly DemoLayer[] {
  // Siblings are searched before children: the levels below are looked at only where none of these
  // layers is selected.
  const index = layers.findIndex(({ id }) => selection.has(id))
  if (index === -1)
    return layers.map((layer) => ({ ...layer, children: arrange(layer.children, selection, direction) }))
  // The place counts in the list without the layer. For b in a, b, c, `backward` gives 2, and
  // putting b into a, c at 2 makes a, c, b. At the front, `forward` gives -1, which is raised to
  // 0; past the end, `toSpliced` stops at the end by itself.
  const place = { forward: index - 1, backward: index + 1, front: 0, back: layers.length - 1 }[direction]
  return layers.toSpliced(index, 1).toSpliced(Math.max(place, 0), 0, layers[index]!)
}

/*
 * Shows the layer list in its typical and its unusual states, with trees built from indented text
 * and drawn through a sortable wrapper.
 */
import type { Specimens } from 'tools/parts/Specimens'
import { changeLayer, demoLayers } from './testing/demoLayers'
import { SortableLayers, type SortableLayersProps } from './testing/SortableLayers'

const tenInThreeGroups = demoLayers(`
  Page
   Group: head
    Headline
    Subtitle
    Logo
   Group: pictures
    Harbour
    Sea
    A picture with a name that is far too long
    Clouds
   Group: foot
    Address
    Code
    Line`)

/**
 * The inner call runs first and sets `fixed` on layer 2; the outer one takes its result and sets
 * `isHidden` on layer 3.
 */
const special = changeLayer(
  changeLayer(
    demoLayers(`
    Page
     Frame
     Hidden
     Locked!
     Group, locked!
      In a locked group
     Group, closed+
     Track
      Clip
    Page`),
    2,
    () => ({ fixed: 'top' }),
  ),
  3,
  () => ({ isHidden: true }),
)

/**
 * Without a `height` the box grows with its rows; a state that gives one, such as 200, limits it.
 */
const Shown = ({ height, ...props }: SortableLayersProps & { height?: number }) => (
  <div style={{ height, width: 260 }}>
    <SortableLayers {...props} />
  </div>
)

/**
 * `empty` needs both no layers and a text, since the list otherwise draws its tree.
 */
export default {
  part: 'LayerList',
  states: {
    'ten in three groups': <Shown layers={tenInThreeGroups} selected={[3]} />,
    'special rows, with pictures': <Shown layers={special} hasThumbnails />,
    'several selected': <Shown layers={tenInThreeGroups} selected={[2, 7, 8]} height={200} />,
    renaming: <Shown layers={tenInThreeGroups.slice(0, 1)} editingId={4} height={160} />,
    empty: <Shown layers={[]} emptyState="This page is empty." />,
  },
} satisfies Specimens

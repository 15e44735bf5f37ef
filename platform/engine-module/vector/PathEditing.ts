import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { Matrix } from '../geometry'
import { findEditedPath, writePath } from './editedPath'
import {
  type MirrorMode,
  mirrorModeOf,
  mirrorModes,
  removeHandle,
  removeNode,
  type SegmentPlace,
  setMirrorMode,
  splitSegment,
  toggleSmooth,
} from './editPath'
import { type HandleSide, type NodePlace, nodeAt, type VectorPath } from './VectorPath'

/** What a click on the path does. */
export type PathTool = 'move' | 'add' | 'bend' | 'delete'

export interface PathSelection extends NodePlace {
  /** Set when a handle of the node is selected, and not the node itself. */
  readonly handle?: HandleSide
}

/** What a person has selected of the edited path, and how the pointer works on it. */
export class PathEditing {
  tool: PathTool = 'move'
  private chosen: PathSelection | undefined
  /** Said for single nodes; all others are as their handles lie. */
  private readonly modes = new Map<string, MirrorMode>()

  constructor(private readonly engine: Engine) {
    engine.modes.onChange.add(() => this.end())
    engine.blocks.observe({
      changed: (_block, field) => {
        if (field === 'selection') this.end()
      },
    })
  }

  get selected(): PathSelection | undefined {
    const { chosen } = this
    // Undoing may have taken it away.
    return chosen && nodeAt(findEditedPath(this.engine)?.path ?? [], chosen) ? chosen : undefined
  }

  select(selection: PathSelection | undefined): void {
    this.chosen = selection
    this.announce()
  }

  use(tool: PathTool): void {
    this.tool = tool
    this.announce()
  }

  modeOf(path: VectorPath, place: NodePlace): MirrorMode {
    const node = nodeAt(path, place)
    return this.modes.get(keyOf(place)) ?? (node ? mirrorModeOf(node) : mirrorModes.none)
  }

  /** The places of all nodes are others from now on. */
  forgetModes(): void {
    this.modes.clear()
  }

  setMode(mode: MirrorMode): void {
    this.changeSelected((path, place) => setMirrorMode(path, place, mode))
    if (this.chosen) this.modes.set(keyOf(this.chosen), mode)
    this.announce()
  }

  toggleSmooth(): void {
    this.changeSelected(toggleSmooth)
  }

  removeSelectedHandle(): void {
    const handle = this.selected?.handle
    if (!handle) return
    this.changeSelected((path, place) => removeHandle(path, place, handle))
    this.select(undefined)
  }

  removeSelectedNode(): void {
    if (this.selected) this.remove(this.selected)
  }

  remove(place: NodePlace): void {
    this.change((path) => removeNode(path, place))
    this.forgetModes()
    this.select(undefined)
  }

  /** In the middle of the segment behind the selected node; at the end of an open path, of the one before it. */
  addNode(): void {
    const { selected } = this
    const contour = selected && findEditedPath(this.engine)?.path[selected.contour]
    if (!contour) return
    const isLast = !contour.isClosed && selected.index === contour.nodes.length - 1
    this.insert({ contour: selected.contour, index: selected.index - (isLast ? 1 : 0), part: 0.5 })
  }

  insert(place: SegmentPlace): void {
    this.change((path) => splitSegment(path, place))
    this.forgetModes()
    this.select({ contour: place.contour, index: place.index + 1 })
  }

  private changeSelected(change: (path: VectorPath, place: NodePlace) => VectorPath): void {
    const { selected } = this
    if (selected) this.change((path) => change(path, selected))
  }

  /** One step that can be undone. Nobody else records it. */
  private change(change: (path: VectorPath) => VectorPath): void {
    const { engine } = this
    const edited = findEditedPath(engine)
    if (!edited) return
    const path = change(edited.path)
    // A path of nothing would leave a block that nobody can find again.
    if (path.length === 0) return
    writePath(engine, edited.block, path, toParentOf(engine, edited.block))
    engine.histories.addStep()
  }

  private end(): void {
    this.tool = 'move'
    this.chosen = undefined
    this.forgetModes()
  }

  private announce(): void {
    this.engine.events.editorState.announce()
    this.engine.screen.refreshOverlays()
  }
}

const toParentOf = ({ geometry }: Engine, block: Block): Matrix => geometry.toParent(block)

const keyOf = ({ contour, index }: NodePlace): string => `${contour}:${index}`

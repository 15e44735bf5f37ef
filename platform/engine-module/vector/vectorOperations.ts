/*
 * Sets up path editing for an engine and answers the calls that control it. One editing state is
 * shared by the pointer input, the overlay and these operations, so a tool chosen by a call
 * decides what the next press does, and a node picked by a press is the one that calls change. It
 * is meant to run once for an engine, as every run adds another painter.
 */
import type { EditorOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { findEditedPath } from './editedPath'
import { type MirrorMode, mirrorModes } from './editPath'
import { PathEditing, type PathTool } from './PathEditing'
import { pathInput } from './pathInput'
import { addPathOverlay } from './pathOverlay'

type VectorOperations = Pick<EditorOperations, Extract<keyof EditorOperations, `${string}Vector${string}`>>

/** Editing paths on the canvas, node by node. */
export function vectorOperations(engine: Engine): VectorOperations {
  const { answers, hands } = engine
  const editing = new PathEditing(engine)
  // Has to be the name that the search for the edited path compares the canvas mode with.
  hands.modes.set('Vector', pathInput(engine, editing))
  addPathOverlay(engine, editing)
  const uses = (tool: PathTool) => () => editing.tool === tool
  // Switching a tool off matters only while it is the one in use: with bend chosen, switching add
  // off leaves bend as it is.
  const use = (tool: PathTool) => (on: boolean) => {
    if (on) editing.use(tool)
    else if (editing.tool === tool) editing.use('move')
  }
  return {
    // A selected handle also names its node, so the two questions are told apart by the handle and
    // are never both true.
    hasSelectedVectorNode: () => editing.selected !== undefined && !editing.selected.handle,
    hasSelectedVectorControlPoint: () => editing.selected?.handle !== undefined,
    getVectorEditAddMode: uses('add'),
    getVectorEditBendMode: uses('bend'),
    getVectorEditDeleteMode: uses('delete'),
    ...answers.results({
      setVectorEditAddMode: use('add'),
      setVectorEditBendMode: use('bend'),
      setVectorEditDeleteMode: use('delete'),
      getSelectedVectorNodeMirrorMode: () => {
        const { selected } = editing
        const path = findEditedPath(engine)?.path
        return selected && path ? editing.modeOf(path, selected) : mirrorModes.none
      },
      setSelectedVectorNodeMirrorMode: (mode) => {
        // Callers may pass any number, so it is checked before the cast; an unknown one throws and
        // leaves the node as it was.
        if (!Object.values<number>(mirrorModes).includes(mode)) throw new Failure(`There is no mirror mode ${mode}.`)
        editing.setMode(mode as MirrorMode)
      },
      addVectorNode: () => editing.addNode(),
      deleteVectorNode: () => editing.removeSelectedNode(),
      deleteSelectedVectorControlPoints: () => editing.removeSelectedHandle(),
      toggleSelectedVectorNodeSmooth: () => editing.toggleSmooth(),
    }),
  }
}

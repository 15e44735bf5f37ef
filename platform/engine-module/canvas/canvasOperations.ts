import type { CanvasOperations, EditorOperations, NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'

type CanvasPart = CanvasOperations &
  Pick<
    EditorOperations,
    Extract<
      keyof EditorOperations,
      | `getCursor${string}`
      | `getTextCursor${string}`
      | `${string}Vector${string}`
      | `${string}MovementConstraint`
      | 'unstable_isInteractionHappening'
    >
  > &
  Pick<NativeEngine, 'setContext'>

/** What a page sends frame by frame, and whenever a person touches its canvas. */
const unheard = [
  'ozm/editor/setAbsoluteCropTranslation',
  'ozm/inputs/drag',
  'ozm/inputs/keyboardkey',
  'ozm/inputs/mousebutton',
  'ozm/inputs/mousemove',
  'ozm/inputs/touchpan',
  'ozm/inputs/touchpinch',
  'ozm/inputs/touchrotate',
  'ozm/text/compositionEnd',
  'ozm/text/compositionStart',
  'ozm/text/compositionUpdate',
  'ozm/text/selectAllText',
]

/** Camera, pointer and cursor: kept values, as long as there is no canvas to look at. */
export function canvasOperations(engine: Engine): CanvasPart {
  const { answers, commands } = engine
  const no = () => false
  const nothing = () => {}
  const nowhere = () => ({ start: 0, end: 0 })

  commands.add({
    'ozm/render': () => engine.screen.ask(),
    ...Object.fromEntries(unheard.map((name) => [name, nothing])),
  })

  return {
    mouseWheel: no,
    getDragPreviewSource: () => undefined,
    getPendingLongPressBlock: () => undefined,
    cancelDragToSwapFills: nothing,
    unstable_isTextCursorInCompositionRange: no,
    unstable_getCursorPosition: nowhere,
    unstable_getCompositionRange: nowhere,
    getCursorType: () => 'Arrow',
    getCursorRotation: () => 0,
    getTextCursorPositionInScreenSpaceX: () => 0,
    getTextCursorPositionInScreenSpaceY: () => 0,
    hasSelectedVectorNode: no,
    hasSelectedVectorControlPoint: no,
    getVectorEditAddMode: no,
    getVectorEditBendMode: no,
    getVectorEditDeleteMode: no,
    ...answers.results({
      setContext: (target) => {
        const { graphics } = engine.screen
        if (target === '') graphics.detach()
        else graphics.attach()
      },
      unstable_isInteractionHappening: no,
      setMovementConstraint: nothing,
      getMovementConstraint: () => -1,
      removeMovementConstraint: nothing,
      setVectorEditAddMode: nothing,
      setVectorEditBendMode: nothing,
      setVectorEditDeleteMode: nothing,
      getSelectedVectorNodeMirrorMode: () => 0,
      setSelectedVectorNodeMirrorMode: nothing,
      addVectorNode: nothing,
      deleteVectorNode: nothing,
      deleteSelectedVectorControlPoints: nothing,
      toggleSelectedVectorNodeSmooth: nothing,
    }),
  }
}

import type { CanvasOperations, EditorOperations, NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'
import type { InputOperations } from '../input'

type CanvasPart = Omit<
  CanvasOperations &
    Pick<EditorOperations, Extract<keyof EditorOperations, `getTextCursor${string}` | `${string}Vector${string}`>> &
    Pick<NativeEngine, 'setContext'>,
  keyof InputOperations
>

/** What a page sends frame by frame, and whenever a person touches its canvas. */
const unheard = [
  'ozm/inputs/drag',
  'ozm/inputs/keyboardkey',
  'ozm/text/compositionEnd',
  'ozm/text/compositionStart',
  'ozm/text/compositionUpdate',
  'ozm/text/selectAllText',
]

/** The canvas itself, and what nothing on it answers to yet. */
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
    getDragPreviewSource: () => undefined,
    getPendingLongPressBlock: () => undefined,
    cancelDragToSwapFills: nothing,
    unstable_isTextCursorInCompositionRange: no,
    unstable_getCursorPosition: nowhere,
    unstable_getCompositionRange: nowhere,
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

import type { CanvasOperations, EditorOperations, NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'
import type { InputOperations } from '../input'
import type { TypingOperations } from '../text'

type CanvasPart = Omit<
  CanvasOperations &
    Pick<EditorOperations, Extract<keyof EditorOperations, `${string}Vector${string}`>> &
    Pick<NativeEngine, 'setContext'>,
  keyof InputOperations | keyof TypingOperations
>

/** What a page sends frame by frame, and whenever a person touches its canvas. */
const unheard = ['ozm/inputs/drag']

/** The canvas itself, and what nothing on it answers to yet. */
export function canvasOperations(engine: Engine): CanvasPart {
  const { answers, commands } = engine
  const no = () => false
  const nothing = () => {}

  commands.add({
    'ozm/render': () => engine.screen.ask(),
    ...Object.fromEntries(unheard.map((name) => [name, nothing])),
  })

  return {
    getDragPreviewSource: () => undefined,
    getPendingLongPressBlock: () => undefined,
    cancelDragToSwapFills: nothing,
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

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

/** The canvas itself, and what nothing on it answers to yet. */
export function canvasOperations(engine: Engine): CanvasPart {
  const { answers, commands } = engine
  const no = () => false
  const nothing = () => {}

  commands.add({ 'ozm/render': () => engine.screen.ask() })

  return {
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

import type { CanvasOperations, NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'
import type { InputOperations } from '../input'
import type { TypingOperations } from '../text'

type CanvasPart = Omit<
  CanvasOperations & Pick<NativeEngine, 'setContext'>,
  keyof InputOperations | keyof TypingOperations
>

/** The canvas itself: taken away and given back, and drawn when the page asks for it. */
export function canvasOperations({ answers, commands, screen }: Engine): CanvasPart {
  commands.add({ 'ozm/render': () => screen.ask() })
  return answers.results({
    setContext: (target) => {
      if (target === '') screen.graphics.detach()
      else screen.graphics.attach()
    },
  })
}

import type { TextOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { characterOperations } from './characterOperations'
import { fontOperations } from './fontOperations'
import { lineOperations } from './lineOperations'
import { paragraphOperations } from './paragraphOperations'
import type { Texts } from './Texts'

export const textOperations = (engine: Engine, texts: Texts): TextOperations => ({
  ...characterOperations(engine, texts),
  ...fontOperations(engine, texts),
  ...paragraphOperations(engine, texts),
  ...lineOperations(engine, texts),
  ...engine.answers.results({
    getTextCursorRange: () => ({ from: -1, to: -1 }),
    setTextCursorRange: () => {},
  }),
})

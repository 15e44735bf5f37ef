import type { Engine } from '../Engine'
import { characterOperations } from './characterOperations'
import { fontOperations } from './fontOperations'
import { lineOperations } from './lineOperations'
import { paragraphOperations } from './paragraphOperations'
import { typingOperations } from './typingOperations'

/** Everything that callers do with texts. */
export const textOperations = (engine: Engine) => ({
  ...characterOperations(engine),
  ...fontOperations(engine),
  ...paragraphOperations(engine),
  ...lineOperations(engine),
  ...typingOperations(engine),
})

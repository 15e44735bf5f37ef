export { createEngineModule } from './module/createEngineModule'
export { decodedPixels, undeletedAnswers } from './parts'

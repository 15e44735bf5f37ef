export { createEngineModule, prepareEngineModule } from './module/createEngineModule'
export { decodedPixels, undeletedAnswers } from './parts'

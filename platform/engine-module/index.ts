export { createEngineModule } from './module/createEngineModule'
export { undeletedAnswers } from './parts'

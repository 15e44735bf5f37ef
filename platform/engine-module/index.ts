export { createEngineModule } from './module/createEngineModule'

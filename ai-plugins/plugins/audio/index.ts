export { AudioGeneration, type AudioGenerationConfiguration } from './AudioGeneration'

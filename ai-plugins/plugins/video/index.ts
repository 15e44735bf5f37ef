export { VideoGeneration, type VideoGenerationConfiguration } from './VideoGeneration'

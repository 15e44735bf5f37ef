export { ImageGeneration, type ImageGenerationConfiguration } from './ImageGeneration'

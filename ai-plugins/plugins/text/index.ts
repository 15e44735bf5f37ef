export { TextGeneration, type TextGenerationConfiguration } from './TextGeneration'

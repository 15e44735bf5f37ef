export { StickerGeneration, type StickerGenerationConfiguration } from './StickerGeneration'

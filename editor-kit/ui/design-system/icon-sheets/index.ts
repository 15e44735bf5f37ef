export { EditorLoadingSymbol } from './EditorLoadingSymbol'
export { EditorIconSprite, FileIconSprite } from './IconSprites'
export { fileIconSymbols, generalIconSymbols, pluginIconSet } from './iconSymbols'

export { EditorLoadingSymbol } from './EditorLoadingSymbol'
export { EditorIconSprite, FileIconSprite } from './IconSprites'
export { pluginIconSet } from './iconSymbols'

export { AppIcon, type AppIconName, appIcons } from './appIcons'
export { PreviewGlyph, type PreviewGlyphName } from './previewGlyphs'
export { statusBarGlyph } from './statusBarGlyph'

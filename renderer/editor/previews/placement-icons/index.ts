export { AppIcon, type AppIconName, appIcons } from './appIcons'
export { PreviewGlyph, type PreviewGlyphName, previewGlyphs } from './previewGlyphs'
export { statusBarGlyph } from './statusBarGlyph'

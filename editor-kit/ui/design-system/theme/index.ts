export { generateThemeColorStyles, type ThemeColorKind } from './generateThemeColorStyles'
export { parseCssColorToRGBA, parseThemePixelValue, readThemeVariable } from './readTheme'
export { ThemeContext, type ThemeContextValue } from './ThemeContext'
export { ThemeProvider, type ThemeProviderProps } from './ThemeProvider'
export {
  type ConcreteTheme,
  concreteThemes,
  isTouchDevice,
  resolveTheme,
  type Scale,
  scales,
  type ThemeSetting,
} from './themes'
export { useThemePixelToken, useThemeToken } from './useThemeToken'

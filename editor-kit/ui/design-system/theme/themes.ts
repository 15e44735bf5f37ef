export const concreteThemes = ['light', 'dark', 'light-high-contrast', 'dark-high-contrast'] as const
type ConcreteTheme = (typeof concreteThemes)[number]

/** What a host may ask for; a function decides anew at each application. */
export type ThemeSetting = ConcreteTheme | 'system' | (() => ConcreteTheme | 'system')

export const scales = ['normal', 'large', 'modern'] as const
export type Scale = (typeof scales)[number]

export const prefersDark = '(prefers-color-scheme: dark)'
export const prefersMoreContrast = '(prefers-contrast: more)'

/** The theme that a setting stands for at this moment. */
export function resolveTheme(setting: ThemeSetting): ConcreteTheme {
  const theme = typeof setting === 'function' ? setting() : setting
  if (theme !== 'system') return theme
  const brightness = matchMedia(prefersDark).matches ? 'dark' : 'light'
  return matchMedia(prefersMoreContrast).matches ? `${brightness}-high-contrast` : brightness
}

export const brightnessOf = (theme: ConcreteTheme): 'light' | 'dark' => (theme.startsWith('dark') ? 'dark' : 'light')

/** Whether a finger is the device's main pointer; fixed for the life of the page. */
export const isTouchDevice = typeof matchMedia === 'function' && matchMedia('(pointer: coarse)').matches

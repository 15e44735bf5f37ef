import file from './themes.json'

export type ThemeName = 'light' | 'dark'

/** The application's colours by what they are for, as "#" and six hexadecimal digits, or eight where one is see-through. */
interface ThemeColors {
  /** The editor's ground behind the pages. */
  readonly base: string
  /** Panels, the chat, a tile's preview area. */
  readonly surface: string
  /** Cards, tile rows, inputs. */
  readonly raised: string
  /** The person's chat bubble, an input under the pointer. */
  readonly bubble: string
  readonly border: string
  /** Texts and icons, unless they are muted. */
  readonly text: string
  readonly muted: string
}

interface ThemeSet {
  readonly light: ThemeColors
  readonly dark: ThemeColors
}

const themes: ThemeSet = file

/** The colours of a theme; anything but `dark` is light. */
export function themeColors(theme?: string | null): ThemeColors {
  return theme === 'dark' ? themes.dark : themes.light
}

/** A theme as the style variables that the windows and every editor surface carry. */
export function shellVariables(theme?: string | null): Readonly<Record<`--shell-${string}`, string>> {
  const colors = Object.entries(themeColors(theme)).map(([name, color]) => [`--shell-${name}`, color])
  return { ...Object.fromEntries(colors), '--shell-color-scheme': theme === 'dark' ? 'dark' : 'light' }
}

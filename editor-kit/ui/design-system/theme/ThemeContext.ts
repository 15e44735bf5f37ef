/*
 * Carries the theme and scale in force to the parts below; without a provider they are light and
 * normal.
 */
import { createContext } from 'react'
import type { Scale } from './themes'

interface ThemeContextValue {
  readonly theme: 'light' | 'dark'
  readonly scale: Scale
  /** Fades when theme or scale change. */
  readonly container?: HTMLElement | null
}

export const ThemeContext = createContext<ThemeContextValue>({ theme: 'light', scale: 'normal' })

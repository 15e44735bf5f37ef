import { colorDistance, contrast } from 'basics/colors'
import type { DesignPlan, LogoFile } from '../plan/DesignPlan'

const groundOf = (color: string): 'light' | 'dark' =>
  contrast(color, '#ffffff') > contrast(color, '#000000') ? 'dark' : 'light'

/** What letters and signs need to be told from their ground. */
const readable = 3

/**
 * The version of a logo that shows whole on a ground: the one made for it, else the one that reads best. If none does, it brings a
 * ground of its own.
 */
export function logoOn(logo: NonNullable<DesignPlan['logo']>, ground: string): LogoFile {
  const made = logo[groundOf(ground)]
  const clarity = ({ letters }: LogoFile) => (letters ? contrast(letters, ground) : readable)
  const shown = [made, logo.light, logo.dark].filter((version) => !isLost(version, ground))
  const clear = shown.find((version) => clarity(version) >= 4.5)
  const [best] = shown.filter((version) => clarity(version) >= readable).sort((a, b) => clarity(b) - clarity(a))
  return clear ?? best ?? logo.plain ?? made
}

/** Whether a part of it has the colour of the ground. */
const isLost = ({ colors = [] }: LogoFile, ground: string): boolean =>
  colors.some((color) => contrast(color, ground) < 1.5 && colorDistance(color, ground) < 160)

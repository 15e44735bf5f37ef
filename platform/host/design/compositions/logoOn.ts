import { colorDistance, contrast } from 'basics/colors'
import type { DesignPlan, LogoFile } from '../plan/DesignPlan'

const groundOf = (color: string): 'light' | 'dark' =>
  contrast(color, '#ffffff') > contrast(color, '#000000') ? 'dark' : 'light'

/** The version of a logo that shows whole on a ground: the one made for it, else the other, else the one that brings its own. */
export function logoOn(logo: NonNullable<DesignPlan['logo']>, ground: string): LogoFile {
  const made = logo[groundOf(ground)]
  return [made, logo.light, logo.dark].find((version) => showsOn(version, ground)) ?? logo.plain ?? made
}

function showsOn({ letters, colors = [] }: LogoFile, ground: string): boolean {
  const isLost = (color: string) => contrast(color, ground) < 1.5 && colorDistance(color, ground) < 160
  return (!letters || contrast(letters, ground) > 2) && !colors.some(isLost)
}

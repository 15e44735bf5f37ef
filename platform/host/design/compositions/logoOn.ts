import { colourDistance, contrast } from '../colours'
import type { DesignPlan, LogoFile } from '../plan/DesignPlan'

const groundOf = (colour: string): 'light' | 'dark' =>
  contrast(colour, '#ffffff') > contrast(colour, '#000000') ? 'dark' : 'light'

/** The version of a logo that shows whole on a ground: the one made for it, else the other, else the one that brings its own. */
export function logoOn(logo: NonNullable<DesignPlan['logo']>, ground: string): LogoFile {
  const made = logo[groundOf(ground)]
  return [made, logo.light, logo.dark].find((version) => showsOn(version, ground)) ?? logo.plain ?? made
}

function showsOn({ letters, colours = [] }: LogoFile, ground: string): boolean {
  const isLost = (colour: string) => contrast(colour, ground) < 1.5 && colourDistance(colour, ground) < 160
  return (!letters || contrast(letters, ground) > 2) && !colours.some(isLost)
}

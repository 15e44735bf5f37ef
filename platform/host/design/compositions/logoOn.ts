import { contrast } from 'basics/colors'
import { readsOn } from 'renderer/style/document'
import type { DesignPlan, LogoFile } from '../plan/DesignPlan'

const groundOf = (color: string): 'light' | 'dark' =>
  contrast(color, '#ffffff') > contrast(color, '#000000') ? 'dark' : 'light'

/**
 * The version of a logo that shows whole on a ground: the one made for it, else the one that reads best. If none does, it brings a
 * ground of its own.
 */
export function logoOn(logo: NonNullable<DesignPlan['logo']>, ground: string): LogoFile {
  const { light, dark, white, black, plain } = logo
  const made = logo[groundOf(ground)]
  const shown = [made, light, dark, white, black].flatMap((version) =>
    version && readsOn(colorsOf(version), ground) ? version : [],
  )
  const clarity = (version: LogoFile) => contrast(colorsOf(version)[0] ?? ground, ground)
  // A logo that brings its ground has no colours that could be lost.
  const clear = shown.find((version) => colorsOf(version).length === 0 || clarity(version) >= 4.5)
  const [best] = shown.toSorted((a, b) => clarity(b) - clarity(a))
  return clear ?? best ?? plain ?? made
}

/** Designs from before tell the colour of the letters apart. */
const colorsOf = ({ letters, colors = [] }: LogoFile): readonly string[] => (letters ? [letters, ...colors] : colors)

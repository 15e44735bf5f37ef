const prefix = 'zv.zelvan.brisel.style'

/** Where the library finds what a style brings. */
export const styleSources = {
  colors: `${prefix}.colors`,
  typeface: `${prefix}.typeface`,
  installedTypeface: `${prefix}.typeface.installed`,
  text: `${prefix}.text`,
  image: `${prefix}.image`,
} as const

export type StyleSource = keyof typeof styleSources

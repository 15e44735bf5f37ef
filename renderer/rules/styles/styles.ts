import { hexOf } from 'basics/colors'
import type { Design, DesignSummary, StyleSummary } from 'renderer/bridge'
import { openTabs } from '../tabs/tabs'
import { countLabel } from '../wording/counts'

/** The address of a file inside a style. */
export const brandFileUrl = (styleId: string, path: string): string =>
  `brisel://brand/${styleId}/${path.split('/').map(encodeURIComponent).join('/')}`

/** "#rrggbb" in lower case, read from the ways in which style sheets and documents write an opaque colour. */
export function normalizeHexColor(text: string | null | undefined): string | null {
  const color = text?.trim().toLowerCase() ?? ''
  if (/^#[\da-f]{6}$/.test(color)) return color
  if (/^#[\da-f]{3}$/.test(color)) return color.replace(/[\da-f]/g, '$&$&')
  const channels = /^rgb\(\s*(\d+)(?:\s*,\s*|\s+)(\d+)(?:\s*,\s*|\s+)(\d+)\s*\)$/.exec(color)
  return channels && hexOf([Number(channels[1]), Number(channels[2]), Number(channels[3])])
}

/** The address of a logo recoloured in `colour`; unchanged when the colour can't be read. */
export function inkLogoUrl(src: string, color: string | null | undefined): string {
  const ink = normalizeHexColor(color)
  return ink ? `${src}?ink=${ink.slice(1)}` : src
}

export function styleStatusLabel({ level, ready }: Pick<StyleSummary, 'level' | 'ready'>): string {
  if (level === 'invalid') return 'Not started'
  return ready ? 'Ready' : 'Draft'
}

/** How many open tabs use a style, here and in all designs; nothing when none does. */
export function styleUsageText(
  styleId: string,
  active: Design | null | undefined,
  designs: readonly DesignSummary[],
): string | null {
  const usesIn = (design: Pick<Design, 'tabs'>) =>
    openTabs(design).filter((tab) => tab.kind !== 'style' && tab.designBrandId === styleId).length
  const here = active ? usesIn(active) : 0
  const all = designs.reduce((sum, design) => sum + (design.id === active?.id ? 0 : usesIn(design)), here)
  if (all === 0) return null
  return here > 0
    ? `Used by ${countLabel(here, 'tab')} here · ${countLabel(all, 'design')} in all`
    : `Used by ${countLabel(all, 'design')}`
}

/** The id of the style that a design applies in the tab that it is seen through. */
export function tabStyleId(active: Design | null | undefined, design: Design): string | null | undefined {
  // The active design is pushed with every change of its tabs; a design opened for a tab is not.
  const tab = active?.id === design.id ? active.tabs?.find(({ id }) => id === design.workingTabId) : undefined
  return (tab ?? design).designBrandId
}

/** The style that a tab applies, with a stamp that changes when its content does. */
export function tabStyleRef(
  styles: readonly StyleSummary[],
  active: Design | null | undefined,
  design: Design,
): { readonly id: string; readonly name: string; readonly version: string } | null {
  if (design.kind === 'brand' || design.brandKitId) return null
  const styleId = tabStyleId(active, design)
  const style = styles.find(({ id }) => id === styleId)
  return style ? { id: style.id, name: style.name, version: `${style.snapshot}:${style.updatedAt}` } : null
}

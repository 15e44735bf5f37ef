import { capitalized } from 'basics/words'
import type { CSSProperties } from 'react'
import type { EffectKind, StyleDocument, StyleEffect, StyleFont, TextStyle } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { faceFontStack } from './fontStacks'
import { generalRoles, textRoleLabel, textStyleOf } from './textRoles'

// Effects of text roles, and highlights: emphasis inside running text.

export const effectKindLabels: Readonly<Record<EffectKind, string>> = {
  color: 'color',
  gradient: 'gradient',
  marker: 'marker',
  underline: 'underline',
  font: 'font',
  weight: 'weight',
  outline: 'outline',
  twoTone: 'two-tone',
}

/** As a name of its own, not within a sentence. */
export const effectKindTitle = (kind: EffectKind): string => capitalized(effectKindLabels[kind])

/** What the effect of a text role can be made into. */
export const textEffectKinds: readonly EffectKind[] = ['color', 'gradient', 'marker', 'underline', 'weight', 'outline']
export const highlightKinds: readonly EffectKind[] = [...textEffectKinds, 'twoTone']

/** A highlight of the style, or with a role one of that role's effects. */
export interface EffectReference {
  readonly index: number
  readonly role?: string
}

export const effectsOf = (textStyle: TextStyle | undefined): readonly StyleEffect[] => textStyle?.effects ?? []

export const effectOf = (document: StyleDocument, { index, role }: EffectReference): StyleEffect | undefined =>
  (role === undefined ? document.highlights : effectsOf(textStyleOf(document, role))).find(
    (effect) => effect.index === index,
  )

/** `-webkit-text-stroke` → `WebkitTextStroke`; custom properties as they are. */
const propertyName = (hyphenated: string) =>
  hyphenated.startsWith('--')
    ? hyphenated
    : hyphenated.replace(/-([a-z])/g, (_, letter: string) => letter.toUpperCase())

export function effectCss(effect: StyleEffect, styleId: string, fonts?: readonly StyleFont[]): CSSProperties {
  const { css, kind, face, family, strokeFile } = effect
  return {
    ...Object.fromEntries(Object.entries(css ?? {}).map(([name, value]) => [propertyName(name), value])),
    ...(kind === 'font' && face && { fontFamily: faceFontStack(styleId, fonts, face, family) }),
    ...(kind === 'marker' &&
      strokeFile && { backgroundImage: `url(${JSON.stringify(brandFileUrl(styleId, strokeFile))})` }),
  }
}

/** Every place of one colour in another: plain, and as it stands in the address of a drawing. */
export function recoloredCss(css: Readonly<Record<string, string>>, from: string, to: string): Record<string, string> {
  const pattern = new RegExp(`(#|%23)${from.slice(1)}`, 'gi')
  return Object.fromEntries(
    Object.entries(css).map(([name, value]) => [name, value.replace(pattern, `$1${to.slice(1)}`)]),
  )
}

/** Later effects win. */
export const mergedEffectCss = (effects: readonly StyleEffect[], styleId: string): CSSProperties =>
  Object.assign({}, ...effects.map((effect) => effectCss(effect, styleId)))

const highlightAt = ({ highlights }: StyleDocument, index: number | null | undefined) =>
  index == null ? undefined : highlights.find((highlight) => highlight.index === index)

export const ownHighlight = (document: StyleDocument, textStyle: TextStyle | undefined): StyleEffect | undefined =>
  highlightAt(document, textStyle?.highlight)

export const generalHighlightOf = (document: StyleDocument): StyleEffect | undefined =>
  highlightAt(document, document.generalHighlight)

export function generalHighlightCovers(document: StyleDocument, role: string): boolean {
  const general = generalHighlightOf(document)
  if (!general) return false
  const usedIn = general.usedIn?.length ? general.usedIn : generalRoles
  return usedIn.includes(role) || !!general.appliesTo?.includes(role)
}

/** The highlight that words of the role are emphasised with. */
export const effectiveHighlight = (document: StyleDocument, textStyle: TextStyle): StyleEffect | undefined =>
  ownHighlight(document, textStyle) ??
  (generalHighlightCovers(document, textStyle.id) ? generalHighlightOf(document) : undefined)

/** Where the general highlight is used, in words. */
export function generalHighlightScope(document: StyleDocument): string {
  const { usedIn, appliesTo } = generalHighlightOf(document) ?? {}
  const others = (appliesTo ?? []).filter((role) => !generalRoles.includes(role) && !usedIn?.includes(role))
  const used = usedIn?.length ? usedIn.map(textRoleLabel) : ['headlines and body text']
  return [...used, ...others.map(textRoleLabel)].join(', ')
}

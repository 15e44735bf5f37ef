import type { PackPlan, PackRequest, StyleSummary } from 'renderer/bridge'
import { packIdFromTitle } from 'renderer/rules'
import type { PackStart } from './packStart'

/** What the person has entered, and ticked to go into the pack. */
export interface PackForm {
  readonly name: string
  /** Nothing while the id follows the name. */
  readonly typedId: string | null
  readonly version: string
  readonly license: string
  readonly styles: readonly string[]
  readonly templates: boolean
  readonly typefaces: boolean
  readonly colors: boolean
  readonly images: boolean
}

/** The styles of installed packs can't go into another one. */
export const ownStyles = (styles: readonly StyleSummary[]): readonly StyleSummary[] =>
  styles.filter(({ pack }) => !pack)

export function startingForm({ designs, styles }: PackStart, brands: readonly StyleSummary[]): PackForm {
  const own = ownStyles(brands)
  return {
    name: own.find(({ id }) => styles.includes(id))?.name ?? designs[0]?.title ?? '',
    typedId: null,
    version: '1.0.0',
    license: '',
    styles: styles.filter((chosen) => own.some(({ id }) => id === chosen)),
    templates: designs.length > 0,
    typefaces: true,
    colors: true,
    images: true,
  }
}

export const packIdOf = ({ typedId, name }: PackForm): string => typedId ?? packIdFromTitle(name)

/** What the host is asked to save. Without a plan it isn't known which images the pack uses. */
export function packRequest(form: PackForm, { designs }: PackStart, plan: PackPlan | null): PackRequest {
  const { name, version, license, styles, templates, typefaces, colors, images } = form
  return {
    id: packIdOf(form),
    version,
    title: name,
    designs: templates ? designs.map(({ uri }) => uri) : [],
    styles,
    images: images && plan ? plan.used : [],
    ...(license.trim() && { license }),
    typefaces,
    colors,
  }
}

/** A plan needs some title, even before the person has entered one. */
export function planRequest(form: PackForm, start: PackStart): PackRequest {
  return { ...packRequest(form, start, null), title: form.name.trim() || packIdOf(form) || 'pack' }
}

export const isEmptyPack = ({ designs, styles, images }: PackRequest): boolean =>
  designs.length + styles.length + images.length === 0

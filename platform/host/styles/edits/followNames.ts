import type { ColorFamily, StyleDocument, StyleEdit } from 'renderer/bridge'
import { applyStyleEdit } from 'renderer/style/edits'
import { colorName } from '../reading/withFoundColors'

/** "Tide 700" under its new family name. */
const renamed = (name: string, old: string, next: string) =>
  name.startsWith(old) ? next + name.slice(old.length) : name

/** A colour by itself and its family are one thing to the person, and so are a family and the names of its shades. */
export function followNames(
  before: StyleDocument,
  document: StyleDocument,
  { ramp, step, name }: Extract<StyleEdit, { readonly op: 'colourName' }>,
): StyleDocument {
  if (step) return document
  const old = Object.values(before.colorUse)
    .flat()
    .find((family) => family.ramp === ramp)?.rampName
  const next = name.trim()
  if (!old || !next) return document
  const named = (family: ColorFamily): ColorFamily =>
    family.ramp === ramp && family.rampName === old
      ? { ...family, rampName: next, name: renamed(family.name, old, next) }
      : family
  return {
    ...document,
    colorUse: Object.fromEntries(
      Object.entries(document.colorUse).map(([scheme, families]) => [scheme, families.map(named)]),
    ),
    swatches: document.swatches.map((swatch) =>
      swatch.ramp === ramp && swatch.step ? { ...swatch, name: renamed(swatch.name, old, next) } : swatch,
    ),
  }
}

/** A colour that nobody has named is called after its look, also when that changes: no blue stays "Red". */
export function followLook(
  before: StyleDocument,
  document: StyleDocument,
  { ramp, step, hex }: Extract<StyleEdit, { readonly op: 'colour' }>,
): StyleDocument {
  const former = before.swatches.find((swatch) => swatch.ramp === ramp && swatch.step === step)
  const name = colorName(hex)
  const isTaken = document.swatches.some((swatch) => swatch.name === name)
  if (step || !former || former.name !== colorName(former.hex) || isTaken) return document
  const edit = { op: 'colourName', ramp, step, name } as const
  return followNames(document, applyStyleEdit(document, edit) ?? document, edit)
}

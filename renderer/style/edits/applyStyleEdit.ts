/*
 * Applies a style edit to the document at once, where that can be done without the host. The
 * edit's `op` picks an applier from a table; larger ones live in modules of their own, smaller
 * ones here. Most find an entry by id, index or file, replace it by a changed copy and rebuild
 * only the objects on the way to it. Undefined passes up unchanged from any depth, so one refused
 * part refuses the edit.
 */
import { isHexColor } from 'basics/colors'
import type { ColorFamily, StyleDocument, StyleEdit } from 'renderer/bridge'
import { familyOfSwatch, sortByTier } from '../document/colorUse'
import { generalHighlightOf } from '../document/effects'
import { swatchId } from '../document/schemes'
import { applyCtaEdit } from './applyCtaEdit'
import { applyEffectFields } from './applyEffectFields'
import { applyPairingEdit } from './applyPairingEdit'
import { applyTextDetailEdit } from './applyTextDetailEdit'
import { applyTextStyleEdit } from './applyTextStyleEdit'
import { stated, withChanged, withTextStyle } from './replaced'

type Op = StyleEdit['op']
type EditOf<Name extends Op> = Extract<StyleEdit, { readonly op: Name }>
/**
 * Ties each applier to the one member of the edit union that carries its `op`, so the table can't
 * pair an operation with the wrong fields.
 */
type Applier<Name extends Op> = (document: StyleDocument, edit: EditOf<Name>) => StyleDocument | undefined

/**
 * The edits that show before the host has answered. An applier returns a new document that shares what it didn't touch,
 * or nothing, and then the host alone applies the edit. It sets values: applied again it gives the same document.
 */
const appliers: { readonly [Name in Op]?: Applier<Name> } = {
  colour: applyColor,
  colourName: applyColorName,
  role: applyRole,
  colorUse: applyColorUse,
  textStyle: applyTextStyleEdit,
  textDetail: applyTextDetailEdit,
  // `op`, `role` and `index` must come off first: `applyEffectFields` goes through every field it
  // gets and refuses those it doesn't know.
  effect: (document, { op: _, role, index, ...fields }) =>
    withTextStyle(document, role, (textStyle) => {
      // A text style without effects is searched as an empty list, where no index can match.
      const effects = withChanged(
        textStyle.effects ?? [],
        (effect) => effect.index === index,
        (effect) => applyEffectFields(document, effect, fields),
      )
      return effects && { ...textStyle, effects }
    }),
  // Works like `effect`, but on the document's own highlights instead of those within a text
  // style.
  highlight: (document, { op: _, index, ...fields }) => {
    const highlights = withChanged(
      document.highlights,
      (highlight) => highlight.index === index,
      (highlight) => applyEffectFields(document, highlight, fields),
    )
    return highlights && { ...document, highlights }
  },
  highlightScope: applyHighlightScope,
  cta: applyCtaEdit,
  pairing: applyPairingEdit,
  pairingAdd: applyPairingEdit,
  pairingRemove: applyPairingEdit,
  logoEntry: (document, { op: _, file, ...fields }) => {
    const logos = withChanged(
      document.logo.logos,
      (logo) => logo.file === file,
      // Who wants a logo as it is drawn wants none that follows the text either.
      (logo) => ({ ...logo, ...stated(fields), ...(fields.mono === false && { currentColor: false }) }),
    )
    return logos && { ...document, logo: { ...document.logo, logos } }
  },
  graphic: (document, { op: _, index, ...fields }) => {
    // A `fit` of null can't be settled here, so that graphic's change is refused and with it the
    // edit.
    const graphics = withChanged(
      document.graphics,
      (graphic) => graphic.index === index,
      (graphic) => (fields.fit === null ? undefined : { ...graphic, ...stated(fields) }),
    )
    return graphics && { ...document, graphics }
  },
  // Tested against undefined and not for truth, because an empty description is a valid value.
  imagery: (document, { description }) =>
    document.imagery && description !== undefined
      ? { ...document, imagery: { ...document.imagery, description } }
      : undefined,
  imageryTag: applyImageryTag,
  imageryImage: (document, { index, role }) => {
    const { imagery } = document
    const images =
      imagery &&
      withChanged(
        imagery.images,
        (image) => image.index === index,
        (image) => ({ ...image, role }),
      )
    return imagery && images ? { ...document, imagery: { ...imagery, images } } : undefined
  },
  notes: (document, { section, text }) => {
    // Takes the section out first, so that a blank text removes its key instead of storing an
    // empty note.
    const { [section]: _, ...others } = document.notes ?? {}
    const note = text.trim()
    return { ...document, notes: note ? { ...others, [section]: note } : others }
  },
}

/** The document with the edit applied; nothing where only the host can apply it. */
export function applyStyleEdit(document: StyleDocument, edit: StyleEdit): StyleDocument | undefined {
  // Indexing by a union of names gives a union of functions that TypeScript won't call with the
  // whole edit. The cast is sound because the key is the edit's own `op`.
  const apply = appliers[edit.op] as Applier<Op> | undefined
  // An `op` without an applier gives undefined, the same answer as a refusal.
  return apply?.(document, edit)
}

function applyColor(document: StyleDocument, edit: EditOf<'colour'>): StyleDocument | undefined {
  // Checked before anything is copied, since the value is written to swatches, schemes and text
  // styles alike.
  if (!isHexColor(edit.hex)) return undefined
  const id = swatchId(edit.ramp, edit.step)
  const hex = edit.hex.toLowerCase()
  const swatches = withChanged(
    document.swatches,
    (swatch) => swatch.id === id,
    (swatch) => ({ ...swatch, hex }),
  )
  // The swatch itself lists the scheme roles it fills, which shows where its old hex value has to
  // be replaced.
  const roles = document.swatches.find((swatch) => swatch.id === id)?.roles ?? []
  // Recolours a part only if its reference names this swatch; otherwise the same object comes
  // back. Colours without a reference stay, even if their hex value was equal.
  const follow = <Part extends { readonly colorRef: string | null } | null | undefined>(part: Part): Part =>
    part?.colorRef === id ? { ...part, color: hex } : part
  return (
    swatches && {
      ...document,
      swatches,
      schemes: document.schemes.map((scheme) => {
        // One swatch can fill different roles by scheme: the sample's ink is the foreground in
        // light and the background in dark, and both change.
        const filled = roles.filter((role) => role.scheme === scheme.id).map(({ role }) => [role, hex])
        return filled.length ? { ...scheme, colors: { ...scheme.colors, ...Object.fromEntries(filled) } } : scheme
      }),
      textStyles: document.textStyles.map((textStyle) => {
        const { stroke, background } = textStyle
        // A text style that uses the colour in neither letters, stroke nor background keeps its
        // identity.
        if (![textStyle, stroke, background].some((part) => part?.colorRef === id)) return textStyle
        return {
          ...follow(textStyle),
          ...(stroke && { stroke: follow(stroke) }),
          ...(background && { background: follow(background) }),
        }
      }),
    }
  )
}

/** Names one colour, or with an empty step all shades of a ramp. */
function applyColorName(document: StyleDocument, edit: EditOf<'colourName'>): StyleDocument | undefined {
  const id = swatchId(edit.ramp, edit.step)
  const swatches = withChanged(
    document.swatches,
    (swatch) => swatch.id === id,
    (swatch) => ({ ...swatch, name: edit.name }),
  )
  // A swatch with exactly this id wins. Only when none matches does the edit go on to mean the
  // ramp.
  if (swatches) return { ...document, swatches }
  const isOfRamp = ({ ramp }: ColorFamily) => ramp === edit.ramp
  // A step that names no swatch is refused, as is a ramp that no scheme's families contain.
  if (edit.step || !Object.values(document.colorUse).some((families) => families.some(isOfRamp))) return undefined
  const rampName = edit.name.trim()
  const renamed = (family: ColorFamily) => {
    // What follows the ramp's name in a family name is kept: with ramp name `Tide`, `Tide colours`
    // becomes `Sea colours`. A family name that doesn't begin with it is replaced whole.
    const suffix = family.name.startsWith(family.rampName) ? family.name.slice(family.rampName.length) : ''
    return { ...family, rampName, name: `${rampName}${suffix}` }
  }
  const colorUse = Object.fromEntries(
    Object.entries(document.colorUse).map(([scheme, families]) => [
      scheme,
      families.map((family) => (isOfRamp(family) ? renamed(family) : family)),
    ]),
  )
  return { ...document, colorUse }
}

function applyRole(document: StyleDocument, edit: EditOf<'role'>): StyleDocument | undefined {
  const { scheme, role } = edit
  const chosen = document.swatches.find(({ id }) => id === swatchId(edit.ramp, edit.step))
  if (!chosen) return undefined
  // A scheme that doesn't exist yet is added empty, so that the mapping below finds it and fills
  // the role.
  const schemes = document.schemes.some(({ id }) => id === scheme)
    ? document.schemes
    : [...document.schemes, { id: scheme, colors: {} }]
  return {
    ...document,
    schemes: schemes.map((entry) =>
      entry.id === scheme ? { ...entry, colors: { ...entry.colors, [role]: chosen.hex } } : entry,
    ),
    swatches: document.swatches.map((swatch) => {
      // Within a scheme a role belongs to one swatch, so it is taken from every swatch before the
      // chosen one gets it. That also prevents a double entry when the edit is repeated.
      const others = swatch.roles.filter((filled) => filled.scheme !== scheme || filled.role !== role)
      if (swatch === chosen) return { ...swatch, roles: [...others, { scheme, role }] }
      // Equal length means that nothing was taken away, so the old object can stay.
      return others.length === swatch.roles.length ? swatch : { ...swatch, roles: others }
    }),
  }
}

function applyColorUse(document: StyleDocument, edit: EditOf<'colorUse'>): StyleDocument | undefined {
  const { scheme, tier, key, note } = edit
  const families = document.colorUse[scheme]
  // The edit may name a family or one of its swatches: `tide.200` leads to the family `tide`. The
  // replacement below goes by identity, so the object found has to be the one in the list.
  const family = families?.find(({ id }) => id === edit.family) ?? familyOfSwatch(document, scheme, edit.family)
  if (!families || !family || (key !== undefined && !family.colors.includes(key))) return undefined
  // The note is handled apart from tier and key because null and blank text both clear it, while
  // undefined keeps it.
  const changed = {
    ...family,
    ...stated({ tier, key }),
    ...(note !== undefined && { note: note?.trim() || null }),
  }
  // Sorted again because a new tier can move the family. The scheme is also marked as stated, once
  // only.
  return {
    ...document,
    colorUse: {
      ...document.colorUse,
      [scheme]: sortByTier(families.map((entry) => (entry === family ? changed : entry))),
    },
    colorUseStated: document.colorUseStated.includes(scheme)
      ? document.colorUseStated
      : [...document.colorUseStated, scheme],
  }
}

/** Only for a role without a highlight of its own: what becomes of that is the host's decision. */
function applyHighlightScope(
  document: StyleDocument,
  { role, general: isGeneral }: EditOf<'highlightScope'>,
): StyleDocument | undefined {
  const general = generalHighlightOf(document)
  // Only null passes: an unknown role gives undefined here and is refused just like a role with
  // its own highlight.
  if (!general || document.textStyles.find(({ id }) => id === role)?.highlight !== null) return undefined
  // The role is removed before it may be appended, so switching it on twice leaves one entry.
  const others = (general.appliesTo ?? []).filter((id) => id !== role)
  const appliesTo = isGeneral ? [...others, role] : others
  return {
    ...document,
    highlights: document.highlights.map((highlight) =>
      highlight === general ? { ...highlight, appliesTo } : highlight,
    ),
  }
}

function applyImageryTag(document: StyleDocument, edit: EditOf<'imageryTag'>): StyleDocument | undefined {
  const { imagery } = document
  if (!imagery) return undefined
  // Tags are compared without regard to case or outer spaces, but stored as they were written
  // apart from the trimming.
  const keyOf = (tag: string) => tag.trim().toLowerCase()
  const removed = new Set(edit.remove?.map(keyOf))
  // `filter` makes a new list, which is what allows the `push` below without touching the
  // document's own.
  const tags = imagery[edit.list][edit.side].filter((tag) => !removed.has(keyOf(tag)))
  for (const tag of edit.add ?? []) {
    // Removal comes first, so a tag in both lists ends up present. Each addition is checked
    // against those before it: `Night` is skipped if `night ` is held, and ` Fog ` goes in once as
    // `Fog`.
    if (tag.trim() && !tags.some((held) => keyOf(held) === keyOf(tag))) tags.push(tag.trim())
  }
  return { ...document, imagery: { ...imagery, [edit.list]: { ...imagery[edit.list], [edit.side]: tags } } }
}

/*
 * Maps the name of a style edit to the function that carries it out, taking the old document and
 * giving back the new one. Handlers written here copy what they change instead of altering it, and
 * they refuse by throwing, so a refused edit leaves the old document as it was. Much of the work
 * is keeping references whole: when a colour, text style, highlight or graphic goes, whatever
 * points to it is changed in the same step. Edits that add a picture also get its measurements,
 * from which the facts about a logo or image are taken.
 */
import type { CtaVariant, StyleDocument, StyleEdit, StyleEffect, StyleLogo, TextStyle } from 'renderer/bridge'
import { generalHighlightOf, schemeColors, schemeIds, swatchId, textStyleOf, uniqueId } from 'renderer/style/document'
import { applyStyleEdit } from 'renderer/style/edits'
import { contrast } from '../design/colours'
import { Refusal } from '../Refusal'
import { newCta, withHostedCta } from './buttons'
import { changedEffects, newEffect, nextIndex, withEffects, withHighlight } from './effects'
import { forgetSwatch } from './followColours'
import { withColouredPairing } from './pairingColours'
import type { MeasuredPicture } from './pictures'
import { found, refuse } from './refusals'
import { newTextStyle, withClearedPaints, withNewDetails } from './textStyles'

type Op = StyleEdit['op']
/**
 * Picks the one member of the union with this `op`, so each handler sees just the fields of its
 * own edit.
 */
type EditOf<Name extends Op> = Extract<StyleEdit, { readonly op: Name }>

/** `picture` is the one that the edit adds. */
type HostEdit<Name extends Op> = (
  document: StyleDocument,
  edit: EditOf<Name>,
  picture: MeasuredPicture | undefined,
) => StyleDocument

/** What the window leaves to the host: whatever comes and goes, and changes that need something drawn, measured or chosen. */
export const hostEdits: { readonly [Name in Op]?: HostEdit<Name> } = {
  // A ground belongs to one logo at a time: it is taken from all of them and then given to the one
  // meant. With A on light and B on dark, giving light to B leaves A with none and B with dark and
  // light. The primary mark moves only when the edit asks for it.
  logo: (document, { background, file, primary }) => {
    // The result isn't needed; the lookup is there to refuse a file that is no logo of the style.
    // Without it the ground would be taken from every logo and given to none.
    found(document.logo.logos, (logo) => logo.file === file, 'logo')
    return withLogos(document, (logo) => {
      const others = logo.backgrounds.filter((scheme) => scheme !== background)
      const isMeant = logo.file === file
      return {
        ...logo,
        backgrounds: isMeant ? [...others, background] : others,
        primary: primary ? isMeant : logo.primary,
      }
    })
  },
  logoPrimary: (document, { file }) => {
    found(document.logo.logos, (logo) => logo.file === file, 'logo')
    return withLogos(document, (logo) => ({ ...logo, primary: logo.file === file }))
  },
  logoRemove: (document, { file }) => {
    const gone = found(document.logo.logos, (logo) => logo.file === file, 'logo')
    // When the primary logo goes, the first one left takes over its mark. If none is left, the
    // list is simply empty.
    const [first, ...others] = document.logo.logos.filter((logo) => logo !== gone)
    const logos = first ? [gone.primary ? { ...first, primary: true } : first, ...others] : []
    return { ...document, logo: { ...document.logo, logos } }
  },
  logoAdd: (document, { file, kind }, picture) => {
    const { logos } = document.logo
    // Adding the same file again changes nothing, so a file can serve as the key by which the
    // other logo edits find their logo.
    if (logos.some((logo) => logo.file === file)) return document
    // The first logo of a style becomes its primary. The measured facts are spread last and win
    // over the defaults above them.
    const added: StyleLogo = {
      file,
      name: nameOfFile(file),
      kind: kind ?? 'combination',
      primary: logos.length === 0,
      backgrounds: [],
      ink: false,
      size: null,
      clearSpace: null,
      minSize: null,
      usage: '',
      generated: false,
      ...logoFacts(document, picture),
    }
    // Any logo but a symbol closes the gap for a wordmark. One added without a kind counts as a
    // combination and closes it too.
    const gaps = document.gaps.filter(({ id }) => id !== 'logo.wordmark' || added.kind === 'symbol')
    return { ...document, gaps, logo: { ...document.logo, logos: [...logos, added] } }
  },
  logoReplace: (document, { file, next }, picture) => {
    found(document.logo.logos, (logo) => logo.file === file, 'logo')
    // `next` may equal `file`: then the picture has new content under its old name and is just
    // measured again.
    if (next !== file && document.logo.logos.some((logo) => logo.file === next))
      throw new Refusal('This file is a logo of the style already.')
    // Name, grounds and primary mark stay with the logo unless the measured facts say otherwise.
    return withLogos(document, (logo) =>
      logo.file === file ? { ...logo, file: next, ...logoFacts(document, picture) } : logo,
    )
  },

  colorAdd: (document, { name, hex }) => {
    // The new id also serves as the ramp's id, so it must differ from the ids and the ramps in
    // use.
    const id = uniqueId(
      document.swatches.flatMap((swatch) => [swatch.id, swatch.ramp]),
      'new-color',
    )
    // One family object is added to the list of every scheme. Sharing it is fine as long as edits
    // copy families instead of changing them in place.
    const family = {
      id,
      key: id,
      colors: [id],
      tier: 'available' as const,
      note: null,
      roleNote: '',
      ramp: id,
      rampName: name,
      name,
    }
    return {
      ...document,
      swatches: [
        ...document.swatches,
        {
          id,
          ramp: id,
          step: '',
          name,
          hex: hex.toLowerCase(),
          roles: [],
          semanticRoles: [],
          found: null,
          provisional: false,
        },
      ],
      colorUse: Object.fromEntries(
        schemeIds(document).map((scheme) => [scheme, [...(document.colorUse[scheme] ?? []), family]]),
      ),
    }
  },
  colorRemove: (document, { ramp, step }) => {
    const id = swatchId(ramp, step)
    const swatch = found(document.swatches, (each) => each.id === id, 'colour')
    // A colour with a role in the scheme can't go, since the scheme would be left without it.
    if (swatch.roles.length) throw new Refusal(`${swatch.name} is in use as a colour of the scheme.`)
    // What follows builds on `rest`, not on `document`; otherwise the changes made by forgetting
    // the swatch would be lost.
    const rest = forgetSwatch(document, id)
    return {
      ...rest,
      swatches: rest.swatches.filter((each) => each.id !== id),
      colorUse: Object.fromEntries(
        Object.entries(rest.colorUse).map(([scheme, families]) => [
          scheme,
          families.flatMap((family) => {
            const colors = family.colors.filter((colour) => colour !== id)
            // If the key colour goes, the first one left takes its place: colours a and b with key
            // a become b with key b. A family left without colours is dropped.
            const [first] = colors
            return first ? [{ ...family, colors, key: family.key === id ? first : family.key }] : []
          }),
        ]),
      ),
    }
  },

  textStyle: withClearedPaints,
  textStyleAdd: (document, { role }) => {
    if (textStyleOf(document, role)) return document
    return { ...document, textStyles: [...document.textStyles, newTextStyle(document, role)] }
  },
  textStyleRemove: (document, { role }) => {
    // The highlight is read while the style still exists, because it decides at the end whether
    // that highlight goes too.
    const { highlight } = found(document.textStyles, ({ id }) => id === role, 'text style')
    const without = (roles: readonly string[] | null | undefined) => roles?.filter((id) => id !== role)
    const unnamed = (effect: StyleEffect) => ({
      ...effect,
      appliesTo: without(effect.appliesTo),
      usedIn: without(effect.usedIn),
    })
    // A button set in the removed style falls back to the body style, so that its role still names
    // a text style.
    const ctaOf = (cta: CtaVariant | null) => cta && (cta.role === role ? { ...cta, role: 'body' } : cta)
    // Every list that may name the role is cleared together with the style. `alsoFor` and `sameAs`
    // are touched only where they are set, so other styles gain no empty fields.
    const changed = {
      ...document,
      textStyles: document.textStyles
        .filter(({ id }) => id !== role)
        .map((style) => ({
          ...style,
          ...(style.alsoFor && { alsoFor: without(style.alsoFor) }),
          ...(style.sameAs === role && { sameAs: undefined }),
        })),
      highlights: document.highlights.map(unnamed),
      cta: { primary: ctaOf(document.cta.primary), secondary: ctaOf(document.cta.secondary) },
    }
    // The check runs on the changed document; in the old one the removed style would still count
    // as a user of its highlight.
    return highlight === null ? changed : withoutUnusedHighlight(changed, highlight)
  },
  fontSwap: (document, { from, to }) => {
    const [first, second] = [from, to].map((face) => found(document.fonts, (font) => font.face === face, 'typeface'))
    // The faces stay where they are and the fonts behind them change places: the entry for `from`
    // gets the other font under its own face, and the other way round. With `from` equal to `to`,
    // nothing changes.
    const fonts = document.fonts.map((font) => {
      if (font === first) return { ...second, face: from }
      return font === second ? { ...first, face: to } : font
    })
    return { ...document, fonts }
  },
  textDetail: withNewDetails,

  // `op`, `role` and `index` only say which effect is meant; they are split off so that `fields`
  // holds nothing but new values.
  effect: (document, { op: _, role, index, ...fields }) =>
    withEffects(document, role, (effects) => changedEffects(document, effects, index, fields)),
  effectAdd: (document, { op: _, role, ...fields }) =>
    withEffects(document, role, (effects) => [...effects, newEffect(document, effects, [role], fields)]),
  effectRemove: (document, { role, index }) =>
    withEffects(document, role, (effects) => {
      // `index` is a number that the effect carries, not its place in the list. Removing one
      // therefore leaves the numbers of the others valid.
      const gone = found(effects, (effect) => effect.index === index, 'effect')
      return effects.filter((effect) => effect !== gone)
    }),
  highlight: (document, { op: _, index, ...fields }) => ({
    ...document,
    highlights: changedEffects(document, document.highlights, index, fields),
  }),
  highlightAdd: (document, { op: _, role, ...fields }) => {
    // Without a role the highlight becomes the style's general one; with a role it is linked to
    // that text style alone.
    if (role !== undefined) found(document.textStyles, ({ id }) => id === role, 'text style')
    const added = newEffect(document, document.highlights, role === undefined ? [] : [role], fields)
    return {
      ...document,
      highlights: [...document.highlights, added],
      ...(role === undefined
        ? { generalHighlight: added.index }
        : { textStyles: withHighlight(document.textStyles, role, added.index) }),
    }
  },
  highlightRemove: (document, { index, role }) => {
    found(document.highlights, (highlight) => highlight.index === index, 'highlight')
    const isOf = (style: TextStyle) => style.highlight === index && (role === undefined || style.id === role)
    const textStyles = document.textStyles.map((style) => (isOf(style) ? { ...style, highlight: null } : style))
    // With a role only that style lets go, and the highlight stays while something else uses it.
    // Without a role it is removed outright, along with every link to it.
    if (role !== undefined) return withoutUnusedHighlight({ ...document, textStyles }, index)
    return {
      ...document,
      textStyles,
      highlights: document.highlights.filter((highlight) => highlight.index !== index),
      generalHighlight: document.generalHighlight === index ? null : document.generalHighlight,
    }
  },
  highlightScope: (document, edit) => {
    if (!generalHighlightOf(document)) throw new Refusal('This style has no highlight of its own.')
    const { highlight: own } = found(document.textStyles, ({ id }) => id === edit.role, 'text style')
    // The style's own link is cleared first, and its highlight goes if nothing else uses it. Only
    // then does the shared edit set the scope, on a document without the old link.
    const cleared = { ...document, textStyles: withHighlight(document.textStyles, edit.role, null) }
    return applyStyleEdit(own === null ? cleared : withoutUnusedHighlight(cleared, own), edit) ?? refuse()
  },

  cta: withHostedCta,
  ctaAdd: (document, { variant }) => {
    if (document.cta[variant]) return document
    // `ctaRemove` keeps the same rule from the other side: when the primary goes, the secondary
    // goes with it.
    if (variant === 'secondary' && !document.cta.primary)
      throw new Refusal('A secondary stands next to a primary: add the primary first.')
    return { ...document, cta: { ...document.cta, [variant]: newCta(document, variant) } }
  },
  ctaRemove: (document, { variant }) => ({
    ...document,
    cta: variant === 'primary' ? { primary: null, secondary: null } : { ...document.cta, secondary: null },
  }),

  pairing: withColouredPairing,

  graphicRemove: (document, { index }) => {
    // A graphic may also appear among the imagery shapes as one of origin `device` with the same
    // index, so both go together. `imageryShapeRemove` does the same starting from the shape.
    const gone = found(document.graphics, (graphic) => graphic.index === index, 'graphic')
    return withoutDeviceShape({ ...document, graphics: document.graphics.filter((graphic) => graphic !== gone) }, index)
  },
  imageryShapeRemove: (document, { index }) => {
    // Without imagery the search runs over an empty list and is refused, which is why `imagery!`
    // holds below.
    const gone = found(document.imagery?.shapes ?? [], (shape) => shape.index === index, 'shape')
    const shapes = document.imagery!.shapes.filter((shape) => shape !== gone)
    return {
      ...document,
      imagery: { ...document.imagery!, shapes },
      graphics:
        gone.origin === 'device' ? document.graphics.filter((graphic) => graphic.index !== index) : document.graphics,
    }
  },
  imageryImageRemove: (document, { index }) => {
    const gone = found(document.imagery?.images ?? [], (image) => image.index === index, 'image')
    return {
      ...document,
      imagery: { ...document.imagery!, images: document.imagery!.images.filter((image) => image !== gone) },
    }
  },
  imageryImageAdd: (document, { file }, picture) => {
    // The first image brings the imagery section into being, with its other parts empty.
    const imagery = document.imagery ?? {
      images: [],
      description: '',
      shapes: [],
      subjects: { show: [], avoid: [] },
      style: { show: [], avoid: [] },
    }
    const { width, height } = picture ?? refuse()
    const image = { index: nextIndex(imagery.images), file, role: null, width, height, generated: false }
    return { ...document, imagery: { ...imagery, images: [...imagery.images, image] } }
  },
}

/** What a logo's file says about it, and on which grounds its letters can be read: a scheme may still be to come. */
function logoFacts(document: StyleDocument, picture: MeasuredPicture | undefined) {
  // `letters` and `colours` are left out of the facts that go into the logo; the letters' colour
  // is used only for the check below.
  const { letters, colours: _colours, ...facts } = picture ?? refuse()
  // A ground counts as readable unless it can be shown not to be: with no known letter colour, or
  // a background that isn't written as a hex colour, there is nothing to compare. White letters on
  // white fail.
  const isReadable = (scheme: string) => {
    const { background } = schemeColors(document, scheme)
    return !letters || !background?.startsWith('#') || contrast(letters, background) > 2
  }
  const schemes = [...new Set(['light', 'dark', ...schemeIds(document)])]
  const readableOn = schemes.filter(isReadable)
  // Undefined stands for no limit. The key is present even then, so that replacing a logo's file
  // overwrites a limit left by the old one.
  return { ...facts, readableOn: readableOn.length < schemes.length ? readableOn : undefined }
}

/** "My logo-2.svg" → "My logo 2". */
const nameOfFile = (file: string) =>
  file
    .slice(file.lastIndexOf('/') + 1)
    .replace(/\.\w+$/, '')
    .replace(/[-_]+/g, ' ')

/** A highlight goes with the last text style whose own it was. */
function withoutUnusedHighlight(document: StyleDocument, index: number): StyleDocument {
  // The general highlight counts as used even when no text style points to it.
  const isUsed = document.generalHighlight === index || document.textStyles.some(({ highlight }) => highlight === index)
  return isUsed ? document : { ...document, highlights: document.highlights.filter((each) => each.index !== index) }
}

const withLogos = (document: StyleDocument, change: (logo: StyleLogo) => StyleLogo): StyleDocument => ({
  ...document,
  logo: { ...document.logo, logos: document.logo.logos.map(change) },
})

function withoutDeviceShape(document: StyleDocument, index: number): StyleDocument {
  const { imagery } = document
  if (!imagery) return document
  // Only shapes of origin `device` share their index with a graphic; another shape with the same
  // number is unrelated and stays.
  const shapes = imagery.shapes.filter((shape) => shape.origin !== 'device' || shape.index !== index)
  return { ...document, imagery: { ...imagery, shapes } }
}

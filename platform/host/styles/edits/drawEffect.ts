/*
 * Turns an edit of a text effect into the complete effect with its CSS. The edit's fields are laid
 * over the old effect in a fixed order, names of colours, gradients and strokes are looked up in
 * the style and refused when it lacks them, and what the kind needs is filled in. The CSS is then
 * derived from that finished look alone, so the fields and what is drawn can't drift apart.
 * Nothing is changed in place: a refusal leaves the old effect as it was.
 */
import type { EffectFields, EffectKind, StyleDocument, StyleEffect } from 'renderer/bridge'
import { effectKindTitle, schemeColors, schemeIds } from 'renderer/style/document'
import { markerProperties, styleColorLookup } from 'renderer/style/edits'
import { Refusal } from '../../Refusal'

// What an effect of each kind begins with, where the edit says nothing.

/** A marker runs along the feet of the letters, so that they can be read on any colour. */
const defaultSize = { height: 0.38, width: 0.06, offset: 0.3, stated: false }
/**
 * Also decides which kinds carry a decoration at all: a kind without an entry here gets none built
 * for it.
 */
const defaultThickness: Partial<Record<EffectKind, string>> = { underline: '0.08em', outline: '0.03em' }

/**
 * An effect before its CSS is known. The old CSS may still come along in a spread, so the last
 * step has to overwrite it.
 */
type Look = Omit<StyleEffect, 'css'>

/** An effect with the fields of an edit, and the style properties that draw it. */
export function drawnEffect(document: StyleDocument, old: StyleEffect, fields: EffectFields): StyleEffect {
  const { kind = old.kind, color, stops, angle, gradient, weight, size, split, stroke, decoration } = fields
  const isNew = kind !== old.kind
  const graphic = gradient === undefined ? undefined : gradientNamed(document, gradient)
  // Stops outlive a change of kind only where the new kind can paint them: in a gradient, or in a
  // marker that has no plain colour to use instead.
  const keepsStops = !isNew || kind === 'gradient' || (kind === 'marker' && !old.color)
  // Undefined leaves the colour alone, while null takes it away.
  const found = color === undefined ? undefined : color === null ? noColor : colorNamed(document, color)
  // Later spreads win, so the order matters. A colour clears the stops, stops given in the same
  // edit come back over that, a named gradient beats both, and an explicit angle beats the
  // gradient's own.
  const changed: Look = {
    ...old,
    kind,
    ...(isNew && {
      name: effectKindTitle(kind),
      stroke: kind === 'marker' ? (document.strokes[0]?.id ?? null) : null,
      strokeFile: null,
      decoration: null,
    }),
    ...(!keepsStops && { stops: null, gradient: null }),
    ...(found && { ...found, stops: null, gradient: null }),
    ...(stops && { stops: stops.map((stop) => colorNamed(document, stop).color), gradient: null }),
    ...(graphic && { stops: graphic.stops, angle: graphic.angle ?? 90, gradient: graphic.name }),
    ...(angle !== undefined && { angle }),
    ...(weight !== undefined && { weight }),
    ...(split !== undefined && { split }),
    ...(stroke !== undefined && { stroke: strokeNamed(document, stroke), strokeFile: null }),
  }
  // The edit gives a bare number, kept as em: 0.1 becomes "0.1em". A change of kind has emptied
  // the decoration by now, so an underline turned into an outline starts at 0.03em instead of
  // keeping its 0.08em.
  const thickness =
    decoration?.thickness === undefined
      ? (changed.decoration?.thickness ?? defaultThickness[kind])
      : `${decoration.thickness}em`
  // Sizes merge field by field: an edit with only a height of 0.5 keeps the old width and offset,
  // and marks the size as stated.
  const effect: Look = {
    ...changed,
    ...(kind === 'marker' && { size: { ...defaultSize, ...old.size, ...size, ...(size && { stated: true }) } }),
    ...(defaultThickness[kind] && {
      decoration: {
        style: decoration?.style ?? changed.decoration?.style ?? 'solid',
        offset: changed.decoration?.offset ?? null,
        thickness,
      },
    }),
    ...(kind === 'twoTone' && { tones: tonesOf(document, old, fields), split: changed.split ?? 'sentence' }),
  }
  return { ...effect, css: cssOf(document, effect) }
}

const noColor = { color: null, colorRef: null }

function colorNamed(document: StyleDocument, value: string) {
  const found = styleColorLookup(document, value)
  if (!found) throw new Refusal('This colour is not in the style.')
  return found
}

/**
 * Only a gradient that has stops will do; one without them is refused like an unknown name, so
 * callers can rely on the stops.
 */
function gradientNamed(document: StyleDocument, name: string) {
  const graphic = document.graphics.find((entry) => entry.kind === 'gradient' && entry.name === name)
  if (!graphic?.stops) throw new Refusal('This gradient is not in the style.')
  return graphic
}

function strokeNamed(document: StyleDocument, id: string) {
  if (!document.strokes.some((stroke) => stroke.id === id)) throw new Refusal('This stroke is not in the style.')
  return id
}

/**
 * Gives tones for each scheme that the document has now, so one without earlier tones gets a start
 * from its own colours.
 */
function tonesOf(document: StyleDocument, old: StyleEffect, { lead, rest, scheme }: EffectFields) {
  return Object.fromEntries(
    schemeIds(document).map((id) => {
      const { foreground = null, accent = null, muted = null } = schemeColors(document, id)
      // The second tone should differ from the first. With foreground and accent both #111111 and
      // muted #777777 it starts as #777777; if muted isn't a hex colour, it stays #111111.
      const start = old.tones?.[id] ?? {
        lead: foreground,
        leadRef: null,
        // A mixed colour is no colour of a style.
        rest: accent !== foreground ? accent : muted?.startsWith('#') ? muted : accent,
        restRef: null,
      }
      // An edit that names no scheme applies to all of them. A tone that it leaves out or gives as
      // null keeps its start.
      const isMeant = !scheme || scheme === id
      const [first, second] = [lead, rest].map((value) => (isMeant && value ? colorNamed(document, value) : undefined))
      return [
        id,
        {
          ...start,
          ...(first && { lead: first.color, leadRef: first.colorRef }),
          ...(second && { rest: second.color, restRef: second.colorRef }),
        },
      ]
    }),
  )
}

const linear = (stops: readonly string[], angle = 90) => `linear-gradient(${angle}deg, ${stops.join(', ')})`

function cssOf(document: StyleDocument, effect: Look): Readonly<Record<string, string>> {
  const { kind, color, stops, angle, weight, decoration } = effect
  switch (kind) {
    case 'color':
      return color ? { color } : {}
    case 'gradient':
      // The letters' own fill must be transparent, or it would cover the gradient that is clipped
      // to their shape.
      return {
        'background-image': linear(stops ?? [], angle ?? 90),
        '-webkit-background-clip': 'text',
        'background-clip': 'text',
        '-webkit-text-fill-color': 'transparent',
      }
    case 'marker':
      return markerCss(document, effect)
    // Without turning off ink skipping, the browser could leave gaps in the bar around descenders.
    case 'underline': {
      // A bar is a thick line that runs through the letters' tails.
      const isBar = decoration?.style === 'bar'
      return {
        'text-decoration-line': 'underline',
        'text-decoration-style': isBar ? 'solid' : (decoration?.style ?? 'solid'),
        'text-decoration-thickness': decoration?.thickness ?? 'auto',
        ...(isBar && { 'text-decoration-skip-ink': 'none' }),
        ...(color && { 'text-decoration-color': color }),
      }
    }
    case 'weight':
      return { 'font-weight': String(weight ?? 700) }
    case 'outline':
      return {
        '-webkit-text-stroke': `${decoration?.thickness ?? '0.03em'} ${color ?? 'currentcolor'}`,
        '-webkit-text-fill-color': 'transparent',
      }
    case 'font':
    // Two tones differ by scheme and by part of the text, so they stay in `tones` and give no CSS
    // here.
    case 'twoTone':
      return {}
  }
}

/** Lies behind the letters: as high as `--hl-h`, reaching `--hl-w` beyond them, lower by `--hl-o`, all in em. */
function markerCss(document: StyleDocument, { color, stops, angle, stroke, size }: Look) {
  const drawing = document.strokes.find(({ id }) => id === stroke)
  // A drawn stroke takes a single ink, so of several stops it shows only the first, and only when
  // there is no plain colour.
  const ink = color ?? stops?.[0] ?? '#ffe066'
  // A lone ink is doubled because a CSS gradient needs two stops. The margin takes back what the
  // padding adds, so the text doesn't shift: a width of 0.06 gives 0.06em of padding and -0.06em
  // of margin. A negative width can't be padding, so it narrows the background instead: -0.1 makes
  // it 0.2em narrower than the text.
  return {
    'background-image': drawing
      ? strokeImage(drawing, ink)
      : linear(stops && stops.length > 1 ? stops : [ink, ink], angle ?? 90),
    'background-repeat': 'no-repeat',
    'background-size': 'calc(100% + min(0em, var(--hl-w) * 2em)) calc(var(--hl-h) * 1em)',
    'background-position': '50% calc(50% + var(--hl-o) * 1em)',
    padding: '0 max(0em, var(--hl-w) * 1em)',
    margin: '0 min(0em, var(--hl-w) * -1em)',
    '-webkit-box-decoration-break': 'clone',
    'box-decoration-break': 'clone',
    ...markerProperties(size ?? defaultSize),
  }
}

/** In a style sheet's address "#" would begin a fragment. */
function strokeImage({ width, height, path }: StyleDocument['strokes'][number], color: string): string {
  // Attributes stand in single quotes because the address around the drawing uses double ones.
  // Without a kept aspect ratio, the stroke stretches to whatever size the marker has.
  const drawing = `<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 ${width} ${height}' preserveAspectRatio='none'><path fill='${color}' d='${path}'/></svg>`
  return `url("data:image/svg+xml,${drawing.replaceAll('#', '%23').replaceAll('<', '%3C').replaceAll('>', '%3E')}")`
}

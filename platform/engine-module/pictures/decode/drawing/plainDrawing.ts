/*
 * Turns an SVG text into one that needs no style sheets or variables to be drawn. plainDrawing
 * parses it, takes the sheets out and walks the tree from the root, handing variables down from
 * parent to child. An element's declarations are gathered from weakest to strongest and become one
 * map of styles, which is then emptied in order: first into the transform attribute, then into the
 * shape attributes, and the rest into the style attribute. Embedded pictures are collected on the
 * way. The changed tree stays alive in the result, so that textWith can swap addresses before
 * writing it out.
 */
import { textBefore } from 'basics/words'
import { parse } from 'culori'
import render from 'dom-serializer'
import { type Element, isTag } from 'domhandler'
import { removeElement, textContent } from 'domutils'
import { parseDocument } from 'htmlparser2'
import { addSteps } from './gradientSteps'
import { familyFor } from './liveText'
import { plainColor, withPlainColors } from './plainColor'
import { type Box, plainTransform } from './plainTransform'
import { StyleSheet } from './StyleSheet'
import { type Declaration, declarationIn, piecesOf } from './styleText'
import { type Variables, variablesIn, withVariables } from './variables'

/** The place that some content of a drawing takes. */
type Measure = (content: string) => Box | undefined

/** What a drawing says in plain words, but for the pictures in it. */
export interface PlainDrawing {
  /** The addresses of pictures that have their content in them. */
  readonly pictures: readonly string[]
  /** The drawing with other addresses for some of them. */
  readonly textWith: (pictures: ReadonlyMap<string, string>) => string
}

/** A drawing in a drawing in a drawing is enough. */
const deepest = 3

/**
 * Says in plain words what newer drawings leave to a browser: variables, the colours of wide screens, style sheets with any
 * selector, transforms in styles.
 */
export function plainDrawing(drawing: string, boxOf: Measure, family = familyFor, depth = 0): PlainDrawing {
  // XML mode keeps the case of names such as linearGradient. Only the root element is kept, so
  // whatever stands before or after it is gone from the result.
  const root = parseDocument(withoutEntities(drawing), { xmlMode: true }).children.find(isTag)
  if (!root) return { pictures: [], textWith: () => drawing }
  // Collected into an array first, because the elements are removed from the tree afterwards. A
  // prefix, as in svg:style, is accepted.
  const sheets = [...elementsIn(root)].filter(({ name }) => /^(?:\w+:)?style$/.test(name))
  const sheet = new StyleSheet(sheets.map(textContent).join('\n'))
  for (const element of sheets) removeElement(element)
  // Read before the walk, which may overwrite the root's width and height with those of its
  // styles.
  const view = viewOf(root)

  const pictures: Picture[] = []
  const stops = new Map<Element, string>()
  // Drawings may be nested deeper than calls.
  const waiting: [Element, Variables][] = [[root, new Map()]]
  // A parent is finished before its children come up, so they get variables that are already
  // resolved. Among siblings the last one is taken first.
  for (let next = waiting.pop(); next; next = waiting.pop()) {
    const [element, around] = next
    const declarations = declarationsOf(element, sheet)
    const variables = variablesIn(declarations, around)
    const styles = stylesFrom(declarations, variables, family)
    // Has to come before write, which would otherwise put the transform properties into the style
    // attribute.
    if (element !== root) place(element, styles, view, boxOf)
    write(element, styles)
    // Taken from the declarations, because the colours in the styles are already cut down to what
    // rgb can hold.
    const stop = stopColor(declarations, variables)
    if (stop) stops.set(element, stop)
    // The outermost drawing has depth 0, so drawings down to depth 3 are opened. One found inside
    // those counts as an ordinary picture and keeps its address.
    pictures.push(...picturesOf(element, (inner) => plainDrawing(inner, boxOf, family, depth + 1), depth < deepest))
    for (const child of element.children) if (isTag(child)) waiting.push([child, variables])
  }
  // Waits for the end of the walk, when the colours of all stops are known.
  addSteps(stops)
  return {
    pictures: pictures.flatMap(({ address, drawing: inner }) => inner?.pictures ?? address),
    // Writes into the live tree, starting from the original address each time. It can therefore be
    // called again with another map, and an address missing from that map gets its first value
    // back.
    textWith: (known) => {
      for (const { attribs, name, address, drawing: inner } of pictures)
        attribs[name] = inner ? drawingAddress(inner.textWith(known)) : (known.get(address) ?? address)
      return render(root, { xmlMode: true })
    },
  }
}

/**
 * Yields the root and then its descendants in document order: children are pushed in reverse, so
 * the first one is popped first. The joined style sheets depend on this, since later rules can
 * override earlier ones.
 */
function* elementsIn(root: Element): Generator<Element> {
  const waiting = [root]
  for (let element = waiting.pop(); element; element = waiting.pop()) {
    yield element
    for (const child of element.children.toReversed()) if (isTag(child)) waiting.push(child)
  }
}

const doctype = /<!DOCTYPE[^>[]*(?:\[[^\]]*\]\s*)?>/i
/**
 * A text with another reference in it, or with more than 200 characters, doesn't match. One pass
 * of replacing is therefore enough, and names can't multiply each other.
 */
const entity = /<!ENTITY\s+([\w.-]+)\s+["']([^"'&]{0,200})["']/g

/** Some programs give names to the addresses that a drawing begins with. */
function withoutEntities(drawing: string): string {
  const [names = ''] = doctype.exec(drawing) ?? []
  const known = new Map([...names.matchAll(entity)].map(([, name, text]) => [name, text]))
  const rest = drawing.replace(names, '')
  // With an entity a that stands for red, &a; becomes red, while &amp; isn't among the known names
  // and is left to the parser.
  return known.size === 0 ? rest : rest.replace(/&([\w.-]+);/g, (whole, name) => known.get(name) ?? whole)
}

/**
 * The area that percentages in transforms refer to by default. A viewBox of "0 0 20 10" gives 20
 * by 10 at the origin; one that is missing or has no positive size gives way to the width and
 * height attributes, read without their units.
 */
function viewOf({ attribs }: Element): Box {
  const [x = 0, y = 0, width = 0, height = 0] = (attribs.viewBox ?? '')
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  if (width > 0 && height > 0) return { x, y, width, height }
  const side = (name: string) => Number.parseFloat(attribs[name] ?? '') || 0
  return { x: 0, y: 0, width: side('width'), height: side('height') }
}

/**
 * Values of these have to be a colour as a whole and are dropped if they aren't. In other
 * properties only the colours within the value are replaced.
 */
const colors = ['fill', 'stroke', 'color', 'stop-color', 'flood-color', 'lighting-color']
/** In styles these say the same as the attributes of their name. */
const shapes = ['x', 'y', 'cx', 'cy', 'r', 'rx', 'ry', 'width', 'height', 'd', 'mask-type']

/** From the weakest to the strongest: attributes, rules, the element's own style, and what calls itself important. */
function declarationsOf(element: Element, sheet: StyleSheet): readonly Declaration[] {
  const { attribs } = element
  // Attributes that need no translation stay out of the cascade and simply remain on the element.
  const given = Object.entries(attribs).flatMap(([property, value]) =>
    property !== 'style' && (colors.includes(property) || property === 'font-family' || value.includes('var('))
      ? { property, value, isImportant: false }
      : [],
  )
  const written = [...piecesOf(attribs.style ?? '')].flatMap(({ text }) => declarationIn(text) ?? [])
  const all = [...given, ...sheet.declarationsFor(element), ...written]
  // Filtering keeps the order within both halves, and the last one wins later on. An important
  // fill:red from a rule thus beats a plain fill:blue in the element's own style.
  return [...all.filter(({ isImportant }) => !isImportant), ...all.filter(({ isImportant }) => isImportant)]
}

/**
 * By property name. Both place and write remove what they have moved into attributes.
 */
type Styles = Map<string, string>

function stylesFrom(declarations: readonly Declaration[], variables: Variables, family: typeof familyFor): Styles {
  const styles: Styles = new Map()
  for (const { property, value } of declarations) {
    // Variables have already been put in where they are used, so they aren't written out again.
    if (property.startsWith('--')) continue
    const text = withVariables(value, variables)
    const plain = text && (colors.includes(property) ? plainColor(text) : withPlainColors(text))
    // Browsers pass over what they don't understand, and keep what was said before.
    if (plain)
      for (const [name, part] of longhandsOf(property, plain))
        styles.set(name, name === 'font-family' ? family(part) : part)
  }
  return styles
}

/** As the drawing gives it. */
const stopColor = (declarations: readonly Declaration[], variables: Variables): string | undefined =>
  declarations
    .flatMap(({ property, value }) => (property === 'stop-color' ? (withVariables(value, variables) ?? []) : []))
    .findLast((color) => parse(color))

/**
 * In "italic bold 12px/1.5 Arial" the parts are "italic bold", "12px" and "Arial"; the line height
 * is matched but not kept.
 */
const font = /^(.*?)\s*([\d.]+(?:px|pt|em|rem|%|mm)?)(?:\s*\/\s*[\w.%]+)?\s+(.+)$/

/**
 * Splits a shorthand, so that its parts can override, and be overridden by, the single properties.
 * A font value that doesn't fit the pattern stays whole.
 */
function longhandsOf(property: string, value: string): readonly (readonly [string, string])[] {
  if (property === 'marker') return ['start', 'mid', 'end'].map((place) => [`marker-${place}`, value])
  const [, looks = '', size = '', family = ''] = (property === 'font' && font.exec(value)) || []
  if (!family) return [[property, value]]
  return [
    ['font-style', /italic|oblique/.exec(looks)?.[0] ?? 'normal'],
    ['font-weight', /bold|\b[1-9]00\b/.exec(looks)?.[0] ?? 'normal'],
    ['font-size', size],
    ['font-family', family],
  ]
}

/** Turns what styles say of an element's place into its attribute. */
function place(element: Element, styles: Styles, view: Box, boxOf: Measure): void {
  const { attribs } = element
  // The style wins over the attribute, and is taken out of the styles either way.
  const take = (name: string) => {
    const value = styles.get(name) ?? attribs[name]
    styles.delete(name)
    return value
  }
  const styled = styles.get('transform')
  const [translate, rotate, scale] = ['translate', 'rotate', 'scale'].map((name) => {
    const value = styles.get(name)
    styles.delete(name)
    return value === 'none' ? undefined : value
  })
  const [origin, boxName] = [take('transform-origin'), take('transform-box')]
  styles.delete('transform')
  delete attribs['transform-origin']
  // With nothing to translate, a transform attribute stays exactly as it was written.
  if (!(styled || translate || rotate || scale || (origin && attribs.transform))) return
  const transform = styled ?? attribs.transform
  // Removed before measuring, so that the box is found in the element's own coordinates and not in
  // the transformed ones.
  delete attribs.transform
  const isOwn = boxName !== undefined && boxName !== 'view-box'
  const box = (isOwn && boxOf(render(element, { xmlMode: true }))) || view
  // For transform:none the result is empty, and the attribute stays away: the style has cancelled
  // it.
  const written = plainTransform({ transform, translate, rotate, scale, origin }, box)
  if (written) attribs.transform = written
}

function write({ attribs }: Element, styles: Styles): void {
  for (const name of shapes) {
    const value = styles.get(name)
    // The style form path("M0 0h10") becomes the bare M0 0h10 that the attribute takes.
    if (value !== undefined) attribs[name] = value.replace(/^path\(\s*["']|["']\s*\)$/g, '')
    styles.delete(name)
  }
  // A style that repeats its attribute is superfluous. Deleting from a Map while going through it
  // is allowed.
  for (const [property, value] of styles) if (attribs[property] === value) styles.delete(property)
  if (styles.size > 0) attribs.style = [...styles].map(([property, value]) => `${property}:${value}`).join(';')
  else delete attribs.style
}

interface Picture {
  /**
   * The element's own object, not a copy: textWith changes the drawing through it.
   */
  readonly attribs: Record<string, string>
  /** Of the attribute that has the address. */
  readonly name: string
  readonly address: string
  readonly drawing?: PlainDrawing
}

function picturesOf({ attribs, name }: Element, open: (text: string) => PlainDrawing, mayOpen: boolean): Picture[] {
  if (!/^(?:\w+:)?(?:image|feImage)$/.test(name)) return []
  // An element may have both attributes, and each becomes an entry of its own. Addresses that
  // don't begin with data: are passed over and stay as they are.
  return ['href', 'xlink:href'].flatMap((attribute) => {
    const address = attribs[attribute]
    if (!address?.startsWith('data:')) return []
    const text = mayOpen && address.startsWith('data:image/svg') ? textIn(address) : undefined
    return { attribs, name: attribute, address, ...(text && { drawing: open(text) }) }
  })
}

function textIn(address: string): string | undefined {
  const [head = '', content = ''] = [textBefore(address, ','), address.slice(address.indexOf(',') + 1)]
  try {
    if (!head.endsWith(';base64')) return decodeURIComponent(content)
    // atob gives one character per byte, so the bytes have to be decoded as UTF-8 to get letters
    // beyond ASCII right.
    return new TextDecoder().decode(Uint8Array.from(atob(content), (letter) => letter.charCodeAt(0)))
  } catch {
    // Broken base64 or percent signs end here; the address is then treated like that of any other
    // picture.
    return undefined
  }
}

const drawingAddress = (text: string) => `data:image/svg+xml,${encodeURIComponent(text)}`

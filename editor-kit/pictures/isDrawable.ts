/** Elements that a drawing may show more than once, all together. More keep a page busy for longer than anybody waits. */
const mostRepeated = 100_000

const tag = /<(\/?)([a-z][\w:.-]*)(?=[\s/>])([^<>]*)>/gi
const reference = /(?:href\s*=|url\()[\s"']*#([^"')\s]+)/g
const embedded = /data:image\/svg\+xml([^,"']*),([^"')]*)/g
const rule = /([^{}]*)\{([^{}]*)\}/g

interface Part {
  readonly parts: Part[]
  /** What it shows besides, by their names. */
  readonly shows: readonly string[]
  /** Elements that it comes to when it is drawn. */
  weight: number
}

/**
 * Whether a page can show a drawing (SVG). One of a few letters can show a part ten times in a part that is shown ten times, and
 * so on, which would hold up the whole page for good.
 */
export function isDrawable(drawing: string): boolean {
  if (!/href|url\(/i.test(drawing)) return true
  const { weight, elements } = weigh(drawing)
  return weight - elements <= mostRepeated
}

function weigh(drawing: string): { readonly weight: number; readonly elements: number } {
  const byStyle = referencesByStyle(drawing)
  const byId = new Map<string, Part>()
  const root: Part = { parts: [], shows: [], weight: 0 }
  const open = [root]
  let elements = 0
  for (const [, isEnd, name = '', written = ''] of drawing.matchAll(tag)) {
    if (isEnd) {
      if (open.length > 1) open.pop()
      continue
    }
    elements++
    const attributes = withoutEscapes(written)
    const [, id] = /\sid\s*=\s*["']([^"']*)/.exec(attributes) ?? []
    const [, classes = ''] = /\sclass\s*=\s*["']([^"']*)/.exec(attributes) ?? []
    const styled = [name, `#${id}`, ...classes.split(/\s+/).map((each) => `.${each}`)]
    const part: Part = {
      parts: [],
      shows: [...referencesIn(attributes), ...styled.flatMap((each) => byStyle.get(each) ?? [])],
      weight: 1 + embeddedWeight(attributes),
    }
    open.at(-1)?.parts.push(part)
    if (id) byId.set(id, part)
    if (!attributes.endsWith('/')) open.push(part)
  }
  addUp(root, byId)
  return { weight: root.weight, elements }
}

/** Adds to every part what it holds and shows, from the innermost on. What shows itself is drawn by nobody. */
function addUp(root: Part, byId: ReadonlyMap<string, Part>): void {
  const begun = new Set<Part>()
  const done = new Set<Part>()
  const waiting = [root]
  for (let part = waiting.at(-1); part; part = waiting.at(-1)) {
    const inner = [...part.parts, ...part.shows.flatMap((id) => byId.get(id) ?? [])]
    if (!begun.has(part)) {
      begun.add(part)
      for (const each of inner) if (!begun.has(each)) waiting.push(each)
      continue
    }
    waiting.pop()
    if (done.has(part)) continue
    for (const each of inner) if (done.has(each)) part.weight += each.weight
    done.add(part)
  }
}

const referencesIn = (text: string): string[] => [...text.matchAll(reference)].map(([, id = '']) => id)

/** Of the rules of its style sheets, by the names of elements, classes and ids in their selectors. */
function referencesByStyle(drawing: string): ReadonlyMap<string, readonly string[]> {
  const found = new Map<string, string[]>()
  if (!drawing.includes('<style')) return found
  for (const [, selector = '', declarations = ''] of drawing.matchAll(rule)) {
    const shown = referencesIn(declarations)
    if (shown.length > 0)
      for (const [name] of selector.matchAll(/[.#]?[\w-]+/g)) found.set(name, [...(found.get(name) ?? []), ...shown])
  }
  return found
}

function embeddedWeight(attributes: string): number {
  let weight = 0
  for (const [, parameters = '', content = ''] of attributes.matchAll(embedded))
    try {
      weight += weigh(/;base64/i.test(parameters) ? atob(content) : decodeURIComponent(content)).weight
    } catch {
      // Whoever draws it can't read it either.
    }
  return weight
}

const withoutEscapes = (text: string): string =>
  text
    .replace(/&#(\d{1,7});/g, (_, code) => String.fromCharCode(Number(code)))
    .replace(/&#x([\da-f]{1,6});/gi, (_, code) => String.fromCharCode(Number.parseInt(code, 16)))
    .replaceAll('&quot;', '"')

export type MainFace = 'display' | 'body'

/** A typeface that a source names, with the texts that it is for. */
export interface NamedTypeface {
  readonly family: string
  /** Those of headlines, and of all other texts. */
  readonly faces: readonly MainFace[]
  readonly weights: Readonly<Partial<Record<MainFace, number>>>
  /** The names after it, down to the kind of typeface that is meant: "Georgia, serif". */
  readonly others: string
}

const declared = /font-family\s*[:=]\s*([^;{}<>]+)/gi
const weighed = /font-weight\s*:\s*(bold|\d{3})/i
const general =
  /^(?:serif|sans-serif|monospace|cursive|system-ui|ui-[\w-]+|inherit|initial|unset|var\(.*|-apple-system)$/i

const selectors = {
  display: /(?:^|[\s,.#])(?:h[1-6]|head(?:ing|line)s?|titles?|display)(?![\w-])/i,
  body: /(?:^|[\s,.#])(?:html|body|p|main|article|:root|text|copy)(?![\w-])|\*/i,
}

/** The typefaces that a style sheet, a page or a drawing names, each once. */
export function typefacesIn(sheet: string): readonly NamedTypeface[] {
  const found = new Map<string, NamedTypeface>()
  for (const rule of sheet.split('}')) {
    const [declarations = '', before = ''] = rule.split('{').reverse()
    const selector = before.replace(/^.*(?:;|\*\/)/s, '')
    const [, weight] = weighed.exec(declarations) ?? []
    const faces = (['display', 'body'] as const).filter((face) => selectors[face].test(selector))
    const weights = weight
      ? Object.fromEntries(faces.map((face) => [face, weight === 'bold' ? 700 : Number(weight)]))
      : {}
    for (const [, stack = ''] of declarations.matchAll(declared)) {
      const [first = '', ...others] = stack.split(',').map((name) => name.replace(/["']/g, '').trim())
      if (!first || general.test(first)) continue
      const known = found.get(first.toLowerCase())
      found.set(first.toLowerCase(), {
        family: known?.family ?? first,
        faces: [...new Set([...(known?.faces ?? []), ...faces])],
        weights: { ...weights, ...known?.weights },
        others: known?.others || others.join(', '),
      })
    }
  }
  return [...found.values()]
}

import { compile } from 'css-select'
import { parse, type Selector } from 'css-what'
import type { Element } from 'domhandler'
import { type Declaration, declarationIn, piecesOf } from './styleText'

interface Rule {
  readonly matches: (element: Element) => boolean
  /** Ids, classes and names in its selector: what is named more closely wins, then what comes later. */
  readonly weight: number
  readonly declarations: readonly Declaration[]
}

/** The rules of a drawing's style sheets, found by what the last part of their selector names. */
export class StyleSheet {
  private readonly rules: Rule[] = []
  private readonly byKey = new Map<string, number[]>()

  constructor(css: string) {
    const rules = [...this.read(css, '')].map((rule, place) => ({ ...rule, place }))
    for (const { key, ...rule } of rules.sort((a, b) => a.weight - b.weight || a.place - b.place)) {
      this.byKey.set(key, [...(this.byKey.get(key) ?? []), this.rules.length])
      this.rules.push(rule)
    }
  }

  /** What applies to an element, from the weakest to the strongest. */
  declarationsFor(element: Element): readonly Declaration[] {
    const { id, class: classes = '' } = element.attribs
    const keys = ['*', element.name, `#${id}`, ...classes.split(/\s+/).map((name) => `.${name}`)]
    return [...new Set(keys)]
      .flatMap((key) => this.byKey.get(key) ?? [])
      .sort((a, b) => a - b)
      .flatMap((place) => {
        const rule = this.rules[place]
        return rule?.matches(element) ? rule.declarations : []
      })
  }

  private *read(css: string, parent: string): Generator<Rule & { readonly key: string }> {
    for (const { text, block } of piecesOf(css)) {
      if (block === undefined) continue
      if (text.startsWith('@')) {
        if (appliesToScreens(text)) yield* this.read(parent ? `& {${block}}` : block, parent)
        continue
      }
      const selector = nested(text, parent)
      const declarations = [...piecesOf(block)].flatMap((piece) =>
        piece.block === undefined ? (declarationIn(piece.text) ?? []) : [],
      )
      if (declarations.length > 0) yield* rulesFor(selector, declarations)
      if (block.includes('{')) yield* this.read(block, selector)
    }
  }
}

/** Of a rule within another one, which "&" stands for. */
function nested(selector: string, parent: string): string {
  if (!parent) return selector
  const all = `:is(${parent})`
  return selector
    .split(',')
    .map((each) => (each.includes('&') ? each.replaceAll('&', all) : `${all} ${each}`))
    .join()
}

/** Pictures are seen on a light screen. */
function appliesToScreens(rule: string): boolean {
  if (/^@(?:supports|layer)\b/i.test(rule)) return true
  return /^@media\b/i.test(rule) && !/\bprint\b|\bdark\b|reduce\b|max-(?:width|height)/i.test(rule)
}

function* rulesFor(text: string, declarations: readonly Declaration[]): Generator<Rule & { readonly key: string }> {
  let selectors: readonly Selector[][]
  try {
    selectors = parse(text)
  } catch {
    return
  }
  for (const selector of selectors) {
    try {
      const matches = compile<Element, Element>([selector], { xmlMode: true })
      yield { matches, weight: weightOf(selector), key: keyOf(selector), declarations }
    } catch {
      // It is about something that pictures don't have, such as a pointer.
    }
  }
}

const weightOf = (selector: readonly Selector[]): number =>
  selector.reduce((sum, part) => {
    if (part.type === 'attribute') return sum + (part.name === 'id' && part.action === 'equals' ? 10_000 : 100)
    if (part.type === 'pseudo' && Array.isArray(part.data))
      return sum + (part.name === 'where' ? 0 : Math.max(0, ...part.data.map(weightOf)))
    return sum + (part.type === 'pseudo' ? 100 : part.type === 'tag' ? 1 : 0)
  }, 0)

const combinators = ['descendant', 'child', 'sibling', 'adjacent', 'parent', 'column-combinator']

/** Something that every element has to which the selector applies. */
function keyOf(selector: readonly Selector[]): string {
  const last = selector.slice(selector.findLastIndex(({ type }) => combinators.includes(type)) + 1)
  for (const part of last) {
    if (part.type === 'attribute' && part.name === 'id' && part.action === 'equals') return `#${part.value}`
    if (part.type === 'attribute' && part.name === 'class' && part.action === 'element') return `.${part.value}`
  }
  const tag = last.find((part) => part.type === 'tag')
  return tag?.name ?? '*'
}

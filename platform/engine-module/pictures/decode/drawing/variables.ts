import type { Declaration } from './styleText'

export type Variables = ReadonlyMap<string, string>

const innermost = /var\(\s*(--[\w-]+)\s*(?:,((?:[^()]|\([^()]*\))*))?\)/g
/** A few letters could grow to any length. */
const mostSteps = 20
const longest = 10_000

/** Puts in what the variables stand for; nothing where one is unknown. */
export function withVariables(value: string, variables: Variables): string | undefined {
  let text = value
  for (let step = 0; text.includes('var('); step++) {
    let isKnown = step < mostSteps && text.length < longest
    const next = text.replace(innermost, (_, name: string, otherwise?: string) => {
      const known = variables.get(name) ?? otherwise
      isKnown &&= known !== undefined
      return known?.trim() ?? ''
    })
    if (!isKnown || next === text) return undefined
    text = next
  }
  return text
}

/** Those that hold in an element, and in whatever is inside it. */
export function variablesIn(declarations: readonly Declaration[], around: Variables): Variables {
  const own = declarations.filter(({ property }) => property.startsWith('--'))
  if (own.length === 0) return around
  const variables = new Map([...around, ...own.map(({ property, value }) => [property, value] as const)])
  for (const { property, value } of own) variables.set(property, withVariables(value, variables) ?? '')
  return variables
}

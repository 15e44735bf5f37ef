/** A number made from a text: the same text always gives the same one. */
export function seedOf(text: string): number {
  let hash = 2166136261
  // biome-ignore lint/style/noNonNullAssertion: a character has a code
  for (const character of text) hash = Math.imul(hash ^ character.codePointAt(0)!, 16777619)
  return hash >>> 0
}

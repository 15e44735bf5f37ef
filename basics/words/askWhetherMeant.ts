/** For the end of a sentence about a name that nobody knows: asks for the known one that begins most like it. */
export function askWhetherMeant(misspelt: string, names: Iterable<string>): string {
  const letters = [...misspelt.toLowerCase()]
  let closest = ''
  let most = 0
  for (const name of names) {
    const end = letters.findIndex((letter, index) => name[index]?.toLowerCase() !== letter)
    const shared = end < 0 ? letters.length : end
    if (shared > most) [closest, most] = [name, shared]
  }
  return closest && ` Is '${closest}' meant?`
}

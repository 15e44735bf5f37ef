/** Lets the design be read as it is, and not as the canvas shows it. */
export type WholeDesign = <Result>(read: () => Promise<Result>) => Promise<Result>

/**
 * Reads what names files by addresses, with an address in place of each that outlives this window. What has none yet is kept
 * between two readings and not during one, since it may take long.
 */
export async function readDurably<Text>(
  read: (durable: (address: string) => string) => Promise<Text>,
  keep: (address: string) => Promise<string>,
): Promise<Text> {
  const kept = new Map<string, string>()
  while (true) {
    const missing = new Set<string>()
    const text = await read((address) => {
      const answer = kept.get(address)
      if (answer === undefined) missing.add(address)
      return answer ?? address
    })
    if (missing.size === 0) return text
    await Promise.all([...missing].map(async (address) => kept.set(address, await keep(address))))
  }
}

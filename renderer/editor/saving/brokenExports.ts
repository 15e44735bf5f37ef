import { DraftMap } from 'renderer/interface'

/** Titles of what is being exported, each under a name that its window holds as long as it is there. */
const exported = new DraftMap('brisel.exports', (kept) => typeof kept === 'string')

const lockOf = (name: string) => `brisel.exports/${name}`

/** Nobody can finish an export but its window. Where that goes before, the next one knows. */
export async function noteExport(title: string, done: Promise<unknown>): Promise<void> {
  const name = crypto.randomUUID()
  exported.set(name, title)
  await navigator.locks.request(lockOf(name), () => done)
  exported.delete(name)
}

/** Fails with what the person reads if a window that is gone was exporting something. */
export async function refuseBrokenExports(): Promise<void> {
  const broken: string[] = []
  for (const name of exported.places())
    await navigator.locks.request(lockOf(name), { ifAvailable: true }, (lock) => {
      const title = lock && exported.get(name)
      if (!title) return
      exported.delete(name)
      broken.push(`“${title}”`)
    })
  if (broken.length > 0)
    throw new Error(`The window closed before ${broken.join(' and ')} had been exported. Export it again.`)
}

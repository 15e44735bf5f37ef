import { dirname, join } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { PageSource, RunningHost } from 'platform/host'
import { buildStudio } from './build'

/**
 * Builds what has changed and starts a host that shows it, as the `BRISEL_HOST_…` variables say. `adapt` may add to its pages or take
 * from them.
 */
export async function startBuiltStudio(
  environment: NodeJS.ProcessEnv,
  dataFolder: string,
  adapt: (pages: PageSource) => PageSource = (pages) => pages,
): Promise<RunningHost> {
  const built = await buildStudio()
  const { builtPages, settingsFrom, startHost } = (await import(
    pathToFileURL(built.host).href
  )) as typeof import('platform/host')
  return startHost({
    ...settingsFrom(environment, dataFolder),
    sampleFolder: join(dirname(built.host), 'samples'),
    pages: adapt(builtPages(built.window, built.startUpScript)),
  })
}

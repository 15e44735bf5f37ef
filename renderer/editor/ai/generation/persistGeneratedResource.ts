import type { TrelvoEngine } from 'editor-kit'
import { invoke } from 'renderer/bridge'
import { embedEngineResource } from '../../resources/saveSceneWithResources'
import { gatewayUrl } from './gatewayModels'

/** Makes a generated file one of the design's own, and gives its address there. */
export async function persistGeneratedResource(
  engine: Pick<TrelvoEngine, 'editor'>,
  id: string,
  address: string,
): Promise<string> {
  if (address.startsWith(`${gatewayUrl}/`)) return invoke('persistGeneratedMedia', { id, url: address })
  const resource = await embedEngineResource(engine, address).catch((cause) => {
    throw new Error('A generated file could not be read.', { cause })
  })
  return invoke('persistSceneResource', { id, resource })
}

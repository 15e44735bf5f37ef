/*
 * Reads a scene and writes it out again, looking up each address that the writer hands over by its
 * form without settings.
 */
import { movedTo, sceneToText, withoutSettings } from 'platform/engine-module/scene-form'
import { openScene } from './OpenScene'

/** The same scene, which finds its files elsewhere. */
export function withAddresses(text: string, addresses: ReadonlyMap<string, string>): string {
  const { blocks, scene } = openScene(text)
  const changeAddress = (address: string) => movedTo(address, addresses.get(withoutSettings(address)))
  return sceneToText(blocks, scene, { changeAddress })
}

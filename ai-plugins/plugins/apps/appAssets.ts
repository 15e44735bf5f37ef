/*
 * Presents the plugin actions of a registry as cards in an asset source. The cards are made afresh
 * from the registry at each request, so they follow both its contents and the scene. A
 * subscription merely announces changes to the engine, under the same id that the source carries.
 */
import { type ActionRegistry, aiId, isClosed, type PluginActionDefinition } from 'ai-plugins/core'
import type { AssetDefinition } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { DynamicAssetSource } from './DynamicAssetSource'

export const appsId = aiId('apps')

/**
 * An action that is absent here gets the picture for images.
 */
const cardPictures: Readonly<Record<string, string>> = {
  '@zelvan/plugin-ai-image-generation-web': 'GenerateImage.png',
  '@zelvan/plugin-ai-video-generation-web': 'GenerateVideo.png',
  '@zelvan/plugin-ai-audio-generation-web/sound': 'GenerateSound.png',
  '@zelvan/plugin-ai-audio-generation-web/speech': 'AIVoice.png',
  '@zelvan/plugin-ai-sticker-generation-web': 'GenerateSticker.png',
}

/** The address ends in a slash. */
const pluginActionThumbnail = (baseURL: string, actionId: string) =>
  `${baseURL}${cardPictures[actionId] ?? 'GenerateImage.png'}`

/** The AI apps of an editor as cards: those that its plugins offer and that suit the design. */
export function createPluginActionAssets(
  { engine }: Pick<EditorObject, 'engine'>,
  registry: ActionRegistry,
  baseURL: string,
): DynamicAssetSource {
  // An action without a label shows its id. The translation key travels in meta, from where the
  // library entry reads it for the card.
  const toCard = ({ id, label = id, labelKey, sceneMode }: PluginActionDefinition): AssetDefinition => ({
    id,
    label: { en: label },
    meta: { sceneMode, labelKey, thumbUri: pluginActionThumbnail(baseURL, id), width: 512, height: 128 },
  })
  const source = new DynamicAssetSource(appsId, { engine }, () => {
    // The mode is asked for only when there is a scene; without one, nothing is filtered out.
    const isDesign = engine.scene.get() !== null && engine.scene.getMode() === 'Design'
    const suits = ({ sceneMode }: PluginActionDefinition) => !isDesign || sceneMode !== 'Video'
    return registry.getBy({ type: 'plugin' }).filter(suits).map(toCard)
  })
  // Ends itself at the first change that comes after the engine has closed.
  const end = registry.subscribeBy({ type: 'plugin' }, () => {
    if (isClosed(engine)) end()
    else engine.asset.assetSourceContentsChanged(appsId)
  })
  return source
}

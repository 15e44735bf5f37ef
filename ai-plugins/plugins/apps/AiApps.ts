import { aiAppsTranslations, checkPluginVersion, mergeTranslations } from 'ai-plugins/core'
import { engineVersion } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { AudioGeneration } from '../audio'
import type { AiPlugin, ProviderSlot } from '../frame'
import { ImageGeneration } from '../image'
import { StickerGeneration } from '../sticker'
import { TextGeneration } from '../text'
import { VideoGeneration } from '../video'
import { appsId } from './appAssets'
import { registerAiAppsPanel } from './registerAiAppsPanel'

type Capability =
  | 'text2text'
  | 'text2image'
  | 'image2image'
  | 'text2video'
  | 'image2video'
  | 'text2speech'
  | 'text2sound'
  | 'text2sticker'

export interface AiAppsConfiguration {
  /** By what they make of what. */
  readonly providers?: { readonly [name in Capability]?: ProviderSlot }
  readonly debug?: boolean
  readonly dryRun?: boolean
  /** Where the pictures of the apps lie; ends in a slash. */
  readonly baseURL?: string
}

/** Everything that AI makes in an editor, with one place for it in the dock. */
export const AiApps = ({ providers = {}, debug, dryRun, baseURL }: AiAppsConfiguration = {}): AiPlugin => ({
  name: appsId,
  version: engineVersion,
  async initialize({ trelvo }: { readonly trelvo?: TrelvoEditorSDK } = {}) {
    if (!trelvo) return
    checkPluginVersion(trelvo, appsId, engineVersion)
    const { text2text, text2image, image2image, text2video, image2video, text2speech, text2sound, text2sticker } =
      providers
    // One after the other, since the order in which they come is that of the cards.
    await trelvo.addPlugin(TextGeneration({ providers: { text2text }, debug, dryRun }))
    await trelvo.addPlugin(ImageGeneration({ providers: { text2image, image2image }, debug, dryRun }))
    await trelvo.addPlugin(VideoGeneration({ providers: { text2video, image2video }, debug, dryRun }))
    await trelvo.addPlugin(AudioGeneration({ providers: { text2speech, text2sound }, debug, dryRun }))
    await trelvo.addPlugin(StickerGeneration({ providers: { text2sticker }, debug, dryRun }))
    mergeTranslations(trelvo, { en: aiAppsTranslations })
    registerAiAppsPanel(trelvo, baseURL ?? `${trelvo.getBaseURL()}plugins/plugin-ai-apps-web/v1/`)
  },
})

/*
 * Builds the plugin object that the kinds of generation share. Its `initialize` checks the
 * version, switches the features on, adds icons and English texts, and then hands over to the
 * `start` of the spec. That gets `createProviders`, which looks a slot up in the configuration and
 * runs its factories, so no provider is created before a kind asks for it.
 */
import {
  checkPluginVersion,
  type GenerationKind,
  type GenerationProvider,
  kindFeatureId,
  mergeTranslations,
  type PluginConfiguration,
  type ProviderFactory,
} from 'ai-plugins/core'
import { capitalized } from 'basics/words'
import { engineVersion } from 'editor-kit/module'
import { pluginIconSet } from 'editor-kit/ui/design-system'
import type { EditorPlugin } from 'editor-kit/ui/editor'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { TranslationTable } from 'editor-kit/ui/translations'

export interface AiPlugin extends EditorPlugin {
  readonly name: string
  readonly version: string
}

export const pluginName = (kind: GenerationKind) => `@zelvan/plugin-ai-${kind}-generation-web`

export type ProviderSlot = ProviderFactory | readonly ProviderFactory[]

/** A plugin's slots stand in `providers`. Formerly they stood beside it, which still counts for those that `providers` lacks. */
export type GenerationPluginConfiguration<
  Slot extends string,
  FormerSlot extends string = Slot,
> = PluginConfiguration & {
  readonly providers?: { readonly [name in Slot]?: ProviderSlot }
} & { readonly [name in FormerSlot]?: ProviderSlot }

interface StartContext<Slot> {
  readonly trelvo: EditorObject
  /** Gives the providers of a slot. It may have had another name when it stood beside `providers`. */
  readonly createProviders: (slot: Slot, formerName?: string) => Promise<readonly GenerationProvider[]>
}

interface GenerationPluginSpec<Slot extends string> {
  readonly kind: GenerationKind
  /** Switched on in every editor; named without the kind's prefix. */
  readonly features: readonly string[]
  /** English. A host's own texts win. */
  readonly texts: TranslationTable
  readonly iconSet?: Parameters<typeof pluginIconSet>[0]
  readonly start: (context: StartContext<Slot>) => Promise<void>
}

/** What the plugins of all kinds do alike. */
export const createGenerationPlugin = <Slot extends string>(
  configuration: GenerationPluginConfiguration<Slot, never>,
  { kind, features, texts, iconSet, start }: GenerationPluginSpec<Slot>,
): AiPlugin => ({
  name: pluginName(kind),
  version: engineVersion,
  async initialize({ trelvo }: { readonly trelvo?: EditorObject } = {}) {
    // Without an editor nothing is registered and `start` doesn't run.
    if (!trelvo) return
    checkPluginVersion(trelvo, pluginName(kind), engineVersion)
    for (const feature of features) trelvo.feature.set(kindFeatureId(kind, feature), true)
    if (iconSet) trelvo.ui.addIconSet(iconSet, pluginIconSet(iconSet))
    mergeTranslations(trelvo, { en: texts })
    // The factories run side by side, yet the providers come in the order of the configuration. If
    // one factory fails, the slot as a whole fails.
    const createProviders = (slot: Slot, formerName: string = slot) => {
      const factories = readSlot(kind, configuration, slot, formerName)
      return Promise.all(factories.map((create) => create({ trelvo })))
    }
    // Awaited, so `initialize` is done only when the kind's own start is, and fails with it.
    await start({ trelvo, createProviders })
  },
})

/**
 * Gives the factories of one slot as a flat list. What is left after taking out `providers` and
 * `debug` is where a former name is looked up.
 */
function readSlot<Slot extends string>(
  kind: GenerationKind,
  { providers, debug, ...others }: GenerationPluginConfiguration<Slot, never>,
  slot: Slot,
  formerName: string,
): readonly ProviderFactory[] {
  const current = providers?.[slot]
  // With `never` as its former slots the configuration type knows no such keys, hence the cast.
  const former = (others as Readonly<Record<string, unknown>>)[formerName] as ProviderSlot | undefined
  if (debug && current && former) {
    const plugin = `${capitalized(kind)}Generation`
    console.warn(
      `[${plugin}]: Both \`providers.${slot}\` and \`${formerName}\` configuration is provided. Since \`${formerName}\` is deprecated, only \`providers.${slot}\` will be used.`,
    )
  }
  // Whatever `providers` holds wins unless it is null or undefined, even an empty list: `[]` there
  // and a factory in the former place give `[]`. A single factory becomes a list of one, and
  // nothing in either place gives an empty list.
  return [current ?? former ?? []].flat()
}

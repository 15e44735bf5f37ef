import {
  ActionRegistry,
  type GenerationKind,
  kindPrefix,
  mergeTranslations,
  type QuickActionDefinition,
  type QuickActionRenderContext,
  quickActionFeatureId,
} from 'ai-plugins/core'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { EditorObject } from 'editor-kit/ui/editor-context'

/** What a plugin writes down of a quick action. The rest follows from its name. */
export interface QuickActionSpec extends Pick<QuickActionDefinition, 'scopes' | 'defaults'> {
  /** The id without the maker's prefix. */
  readonly name: string
  /** Whose menu it stands in. */
  readonly kind: GenerationKind
  /** Whose texts it has, if another plugin than the menu's brings it. */
  readonly pluginKind?: GenerationKind
  readonly enable: (context: { readonly engine: TrelvoEngine; readonly trelvo: EditorObject }) => boolean
  /** English; a host's own texts win. */
  readonly texts: {
    readonly label: string
    /** What its prompt field shows while it is empty. */
    readonly placeholder?: string
    /** By the suffixes of their keys. */
    readonly others?: Readonly<Record<string, string>>
  }
  readonly control: QuickActionControl
}

export interface ControlContext extends QuickActionRenderContext {
  /** Ids of what a control declares begin with it. */
  readonly id: string
  /** Keys of the label, or of the text with that suffix. */
  readonly labelKeys: (suffix?: string) => readonly string[]
  readonly placeholderKey: string
}

/** Declares how an action looks in the menu. */
export type QuickActionControl = (context: ControlContext) => void

/** Makes a quick action known in an editor, and switches it on. */
export function registerQuickAction(trelvo: EditorObject, spec: QuickActionSpec): void {
  const { name, kind, pluginKind = kind, texts, enable, scopes, defaults, control } = spec
  const id = `zv.zelvan.${name}`
  const prefix = kindPrefix(pluginKind)
  const placeholderKey = `${prefix}.${textPath(name, 'prompt.placeholder')}`
  const byDefault = ([suffix, text]: [string, string]) => [`${prefix}.defaults.${textPath(name, suffix)}`, text]

  trelvo.feature.set(quickActionFeatureId(kind, id), true)
  mergeTranslations(trelvo, {
    en: {
      ...Object.fromEntries(
        [['', texts.label] as [string, string], ...Object.entries(texts.others ?? {})].map(byDefault),
      ),
      ...(texts.placeholder && { [placeholderKey]: texts.placeholder }),
    },
  })
  ActionRegistry.of(trelvo).register({
    type: 'quick',
    id,
    kind,
    label: `${prefix}.${textPath(name)}`,
    scopes,
    defaults,
    enable: ({ engine }) => enable({ engine, trelvo }),
    render: (context) =>
      control({
        ...context,
        id,
        labelKeys: (suffix) => quickActionLabelKeys(pluginKind, context.providerId, name, suffix),
        placeholderKey,
      }),
  })
}

const textPath = (name: string, suffix = '') => `quickAction.${name}${suffix && `.${suffix}`}`

/** Where a text of a quick action may stand; the first key with a text counts. Those for one provider come before those for all. */
function quickActionLabelKeys(
  kind: GenerationKind,
  providerId: string,
  name: string,
  suffix?: string,
): readonly string[] {
  const path = textPath(name, suffix)
  const places = [`${kindPrefix(kind)}.${providerId}`, kindPrefix(kind)]
  return [...places.map((place) => `${place}.${path}`), ...places.map((place) => `${place}.defaults.${path}`)]
}

/*
 * Offers styles as an asset source in a library panel and turns the chosen one into words for the
 * prompt. The source itself remembers the choice: the panel's `onSelect` changes it, and both
 * controls look it up when the input is collected. Setup has an order: translations are merged
 * before the usual styles are labelled, and the source is added before its panel is registered,
 * because the panel needs the id the source really got.
 */
import {
  type CustomPropertyRenderer,
  mergeTranslations,
  propertyLabelKeys,
  translateWithFallback,
} from 'ai-plugins/core'
import type { ResultAsset } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'
import { type SelectableAsset, SelectableAssetSource } from './SelectableAssetSource'
import { styleTransferStyles } from './styleTransferStyles'

export interface StyleTransferOptions {
  /**
   * Without an editor there are no controls at all, and nothing is registered.
   */
  readonly trelvo?: EditorObject
  readonly propertyKey?: string
  readonly propertyKeyForPrompt?: string
  /** Where the styles' pictures lie; ends in a slash. */
  readonly baseURL?: string
  /** Other styles, or what is made of the usual ones. Their phrase for the prompt stands in `meta.prompt`. */
  readonly styles?: readonly SelectableAsset[] | ((usual: readonly SelectableAsset[]) => readonly SelectableAsset[])
  /**
   * Without these texts, the prompt is labelled with its property's id and has no placeholder.
   */
  readonly i18n?: { readonly prompt?: { readonly inputLabel?: string; readonly placeholder?: string } }
}

interface StylePayload {
  readonly onSelect?: (asset: ResultAsset) => void
}

/** Controls for models that know no styles by themselves: a style is picked from pictures, and its phrase follows the prompt. */
export function StyleTransfer(
  providerId: string,
  { trelvo, propertyKey = 'style', propertyKeyForPrompt = 'prompt', baseURL, styles, i18n }: StyleTransferOptions,
): Readonly<Record<string, CustomPropertyRenderer>> {
  if (!trelvo) return {}
  const panelId = `zv.zelvan.ai.${providerId}.styleSelection`
  mergeTranslations(trelvo, {
    en: {
      [`panel.${panelId}`]: 'Select Style',
      [`${providerId}.${propertyKey}`]: 'Style',
      ...Object.fromEntries(styleTransferStyles.map(({ labelKey, label }) => [labelKey, label])),
    },
  })
  const usual = usualStyles(trelvo, baseURL ?? `${trelvo.getBaseURL()}styles/`)
  // A function receives the usual styles and may extend or filter them; a list replaces them
  // entirely.
  const offered = typeof styles === 'function' ? styles(usual) : (styles ?? usual)
  const source = addStyleSource(trelvo, `${providerId}/styles`, offered)
  registerStylePanel(trelvo, panelId, source.id)

  // Undefined if there are no styles. Otherwise the first one is active from the start.
  const chosen = () => source.getCurrentAssets().find(({ id }) => source.isAssetActive(id))

  const renderPrompt: CustomPropertyRenderer = ({ builder, state }, { id }) => {
    const prompt = state(`${providerId}.${id}`, '')
    builder.PromptInput(`${providerId}.${id}`, {
      inputLabel: i18n?.prompt?.inputLabel ?? id,
      placeholder: i18n?.prompt?.placeholder,
      ...prompt,
    })
    // `A boat` with the phrase `in oil` becomes `A boat; in oil`. Empty parts are left out, so a
    // style without a phrase adds no semicolon.
    return () => ({ id, type: 'string', value: [prompt.value, chosen()?.meta?.prompt].filter(Boolean).join('; ') })
  }

  const renderStyle: CustomPropertyRenderer = ({ builder, state, kind }, { id }) => {
    const current = chosen()
    // With no styles to choose from, no button is drawn.
    if (!current) return () => ({ id, type: 'string', value: 'none' })
    // Drawn again when another style is picked.
    const picked = state(`${providerId}.${id}`, current.id)
    const payload: StylePayload = {
      onSelect: (asset) => {
        // The source changes before the state does, so that the drawing this causes already finds
        // the new style. The engine is then told, because the list's active mark has changed.
        source.select(asset.id)
        picked.setValue(asset.id)
        trelvo.engine.asset.assetSourceContentsChanged(source.id)
        trelvo.ui.closePanel(panelId)
      },
    }
    builder.Button(`${providerId}.${id}`, {
      inputLabel: [...propertyLabelKeys(providerId, kind, id), `${providerId}.${propertyKey}`],
      label: current.label?.en,
      icon: '@zelvan/Appearance',
      trailingIcon: '@zelvan/ChevronRight',
      labelAlignment: 'left',
      onClick: () => trelvo.ui.openPanel(panelId, { payload }),
    })
    // Asks the source again, as the style may have changed since the button was drawn.
    return () => ({ id, type: 'string', value: chosen()?.id ?? 'none' })
  }

  return { [propertyKeyForPrompt]: renderPrompt, [propertyKey]: renderStyle }
}

/**
 * Labels are translated once, when the controls are made. A style without a phrase is shown with
 * `None.svg` instead of a picture named by its id.
 */
const usualStyles = (trelvo: EditorObject, baseURL: string): readonly SelectableAsset[] =>
  styleTransferStyles.map(({ id, labelKey, prompt }) => ({
    id,
    label: translateWithFallback(trelvo, labelKey, labelKey),
    thumbUri: `${baseURL}thumbnails/${prompt ? `${id}.jpeg` : 'None.svg'}`,
    meta: { prompt },
  }))

function addStyleSource({ engine, ui }: EditorObject, wanted: string, styles: readonly SelectableAsset[]) {
  const taken = engine.asset.findAllSources()
  let id = wanted
  // Sources share one space of ids in the engine. If the wanted id is taken, a random ending of up
  // to three characters is tried until one is free, so callers must use the id of the returned
  // source.
  while (taken.includes(id)) id = `${wanted}-${Math.random().toString(36).slice(2, 5)}`
  const source = new SelectableAssetSource(id, styles)
  engine.asset.addSource(source)
  // The library entry bears the same id as the source, which lets the panel name it by
  // `source.id`.
  ui.addAssetLibraryEntry({
    id,
    sourceIds: [id],
    gridItemHeight: 'square',
    gridBackgroundType: 'cover',
    cardLabel: ({ label }) => label,
    cardLabelPosition: () => 'below',
  })
  return source
}

const registerStylePanel = ({ ui }: EditorObject, panelId: string, entryId: string) =>
  ui.registerPanel(panelId, ({ builder, payload }: BuilderRenderContext<StylePayload>) => {
    const { onSelect } = payload
    // Only adds a message; the library is drawn below it all the same, but a pick then has no
    // effect on the controls.
    if (!onSelect)
      builder.Text(`${panelId}.missing`, { content: 'No onSelect function provided for the style selection panel.' })
    builder.Library(`${panelId}.library`, { entries: [entryId], onSelect })
  })

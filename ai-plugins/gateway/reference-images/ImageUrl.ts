/*
 * Makes two controls that work on one shared value: the prompt's field shows and changes the
 * attached pictures, and the control of the picture property draws nothing and only reports them.
 * The value lies in the interface's global state under `stateId`, so others who know that id can
 * attach pictures too. Calling `ImageUrl` also registers the selection panel, whose picks come
 * back through the payload given when it is opened.
 */
import {
  type CustomPropertyContext,
  type CustomPropertyRenderer,
  mergeTranslations,
  promptImageEntries,
  propertyDefaultContext,
  propertyLabelKeys,
  resolvePropertyDefault,
  type SchemaProperty,
} from 'ai-plugins/core'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { type ImageSelectionPayload, imageSelectionPanelId, registerImageSelectionPanel } from './imageSelectionPanel'
import { referenceImageAttachments } from './referenceImageAttachments'
import { shownPictures } from './shownPictures'
import { referenceImageTexts } from './texts'

export interface ImageUrlOptions {
  readonly trelvo: EditorObject
  /** The property that holds the pictures, one or a list. */
  readonly propertyKey?: string
  readonly promptPropertyKey?: string
  /**
   * Attached at first when neither the configuration nor the panel's payload names a picture.
   */
  readonly defaultUrl?: string
}

/** Controls for models that take pictures beside the prompt: the prompt's field carries them as attachments. */
export function ImageUrl(
  providerId: string,
  { trelvo, propertyKey = 'image_url', promptPropertyKey = 'prompt', defaultUrl }: ImageUrlOptions,
): Readonly<Record<string, CustomPropertyRenderer>> {
  const stateId = `${providerId}.${propertyKey}`
  const panelId = imageSelectionPanelId(providerId)
  mergeTranslations(trelvo, { en: { [`panel.${panelId}`]: 'Select Image To Change', ...referenceImageTexts } })
  registerImageSelectionPanel(providerId, trelvo)
  // Until the prompt is drawn with its schema, one picture is assumed; `renderPrompt` then
  // replaces this entry with the real capacity.
  promptImageEntries().set(providerId, { stateId, maxCount: 1, isList: false })

  const shownPicture = shownPictures(trelvo, `${providerId}.shownPictures`)

  // A default set for this provider wins over the general one, and the schema's own is handed on
  // as the last argument.
  const initialOf = (context: CustomPropertyContext, property: string, schemaDefault?: unknown) => {
    const { config, providerConfig } = context
    const configured = providerConfig?.properties?.[property] ?? config.properties?.[property]
    return resolvePropertyDefault(configured, propertyDefaultContext(trelvo.engine, trelvo), schemaDefault)
  }
  /** What is attached at this moment, whoever attached it. */
  const picturesIn = (context: CustomPropertyContext) => {
    // The state may hold one address, a list or nothing: `'x'` becomes `['x']`, and empty strings
    // and values that aren't text are dropped. It is read anew at each call, so handlers don't
    // work with what was attached at the last drawing.
    const initial = initialOf(context, propertyKey) ?? context.payload?.url ?? defaultUrl
    const state = context.experimental.global<unknown>(stateId, initial)
    return {
      ...state,
      attached: [state.value ?? []].flat().filter((uri) => typeof uri === 'string' && uri !== '') as string[],
    }
  }

  const renderPictures: CustomPropertyRenderer = (context, { id, schema }) => {
    const { isList } = capacityOf(schema)
    // The pictures are read when the input is collected, not when the panel is drawn. A model that
    // takes one gets a string, empty if nothing is attached.
    return () => {
      const { attached } = picturesIn(context)
      return isList
        ? { id, type: 'array', value: attached, required: true }
        : { id, type: 'string', value: attached[0] ?? '', required: true }
    }
  }

  const renderPrompt: CustomPropertyRenderer = (context, { id, schema }) => {
    const { builder, engine, kind, properties } = context
    const pictures = properties.find((property) => property.id === propertyKey)
    const { maxCount, isList } = capacityOf(pictures?.schema)
    promptImageEntries().set(providerId, { stateId, maxCount, isList })

    const change = (next: (attached: readonly string[]) => readonly string[]) => {
      const { attached, setValue } = picturesIn(context)
      // The oldest make room.
      const kept = next(attached).slice(-maxCount)
      // `maxCount` is at least 1, which the line above relies on: `slice(-0)` would keep
      // everything. With one place, a new picture replaces the old.
      setValue(isList ? kept : (kept[0] ?? ''))
    }
    const attach = (uri: string) => change((attached) => (attached.includes(uri) ? attached : [...attached, uri]))
    const detach = (uri: string) => change((attached) => attached.filter((other) => other !== uri))
    const payload: ImageSelectionPayload = {
      onSelect: ({ meta }) => {
        if (typeof meta?.uri === 'string') attach(meta.uri)
      },
    }

    const promptId = `${providerId}.${id}`
    const initial = initialOf(context, id, schema?.default) ?? ''
    // Attachments are offered if the model has the picture property, or if the list of properties
    // is empty.
    builder.PromptInput(promptId, {
      inputLabel: propertyLabelKeys(providerId, kind, id),
      placeholder: propertyLabelKeys(providerId, kind, id, 'placeholder'),
      ...context.experimental.global(promptId, String(initial)),
      attachments:
        pictures || properties.length === 0
          ? {
              items: referenceImageAttachments(engine, picturesIn(context).attached, { maxCount, attach, detach }).map(
                (item) => ({ ...item, thumbnailUri: shownPicture(context, item.thumbnailUri) }),
              ),
              label: 'zv.zelvan.ai.prompt.images',
              addLabel: 'zv.zelvan.ai.prompt.addImage',
              addIcon: '@zelvan/ImageAdd',
              maxCount,
              // The panel belongs to the provider, but the payload to this drawing, so a pick
              // passes through the same `attach` and its limit.
              onAdd: () => trelvo.ui.openPanel(panelId, { payload }),
            }
          : undefined,
    })
    return () => ({ id, type: 'string', value: context.experimental.global(promptId, String(initial)).value })
  }

  return { [propertyKey]: renderPictures, [promptPropertyKey]: renderPrompt }
}

/**
 * An array with `maxItems` 3 holds three; with `maxItems` 0, or none given, it holds one. Anything
 * else, a missing schema included, is a single picture.
 */
function capacityOf(schema: SchemaProperty['schema']): { readonly maxCount: number; readonly isList: boolean } {
  const isList = schema?.type === 'array'
  const { maxItems } = schema ?? {}
  return { isList, maxCount: isList && typeof maxItems === 'number' ? Math.max(1, maxItems) : 1 }
}

/*
 * Maps each list mode to the translation keys of its heading and its empty state, and translates
 * the labels of the row buttons. The keys are plain data, which the caller translates when it
 * renders.
 */
import type { LayerListLabels, LayerListMode } from 'editor-kit/ui/design-system'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { useMemo } from 'react'

interface Texts {
  readonly label: TranslationKey
  readonly emptyState: TranslationKey
}

/**
 * Shared by 'layers' and 'combined', so a change here shows in both.
 */
const layersTexts: Texts = { label: 'component.layerList', emptyState: 'component.layerList.empty.layers' }

export const layerListTexts: Readonly<Record<LayerListMode, Texts>> = {
  pages: { label: 'input.pages', emptyState: 'component.layerList.empty.pages' },
  layers: layersTexts,
  combined: layersTexts,
}

export function useLayerListLabels(): LayerListLabels {
  const t = useTranslate()
  // Keeps one object for as long as t stays the same, so lists that compare by identity see no
  // change.
  return useMemo(
    () => ({
      expand: t('component.layerList.expand'),
      collapse: t('component.layerList.collapse'),
      hide: t('component.layerList.hide'),
      show: t('component.layerList.show'),
      lock: t('common.lock'),
      unlock: t('common.unlock'),
      fixedTop: t('component.layerList.fixedTop'),
      fixedBottom: t('component.layerList.fixedBottom'),
    }),
    [t],
  )
}

import type { Color } from 'editor-kit/api'
import type { ResultAsset } from 'editor-kit/module'
import { ColorModeMismatchNotice } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { ColorSelection, toPlainData, useColorModeMismatch, useRecordedEdit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { useAssetProperties } from './useAssetProperties'

/** Chooses the colour of one property of an asset. */
export const AssetColorEditor = observer(function AssetColorEditor({
  asset,
  path,
}: {
  readonly asset: ResultAsset
  readonly path: string
}) {
  const t = useTranslate()
  const engine = useEditorEngine()
  const convert = (given: Color, space: 'sRGB' | 'CMYK') => engine.editor.convertColorToColorSpace(given, space)
  const { apply, tell } = useAssetProperties(asset)
  const property = asset.payload?.properties?.find((candidate) => candidate.property === path)
  if (property?.type !== 'Color') throw new Error(`Property ${path} is not a color property`)
  const color = property.value as Color
  const latest = useRef(color)
  const edit = useRecordedEdit(engine, {
    capture: () => ({ [path]: toPlainData(latest.current) }),
    record: () => tell('action.property.update'),
  })
  const { isMismatch, restrictedColorSpace, currentModeLabel, expectedModeLabel } = useColorModeMismatch(color)
  return (
    <>
      <ColorSelection
        inline
        includeAlpha
        showHeader={false}
        color={color}
        convertColorSpace={convert}
        isPropertyEnabled={!isMismatch}
        setColor={(next) =>
          void edit.write(() => {
            latest.current = next
            return apply(property, next)
          })
        }
        onRelease={edit.end}
      />
      {isMismatch && restrictedColorSpace && (
        <ColorModeMismatchNotice
          description={t('component.colorPicker.differentColorMode', {
            currentMode: currentModeLabel,
            expectedMode: expectedModeLabel,
          })}
          convertButtonLabel={t('component.colorPicker.convertColorMode', { colorMode: expectedModeLabel })}
          onConvert={() => {
            apply(property, convert(color, restrictedColorSpace))
            tell('action.property.update')
          }}
        />
      )}
    </>
  )
})

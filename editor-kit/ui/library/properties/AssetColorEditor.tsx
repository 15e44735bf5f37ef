/*
 * Looks up one colour property of an asset by its path, shows a picker for it and sends each
 * picked colour to the asset's source. Picks go through a recorded edit that ends on release,
 * whereas the conversion offered by the mismatch notice is applied once and tells of the update
 * itself.
 */
import type { Color } from 'editor-kit/api'
import type { ResultAsset } from 'editor-kit/module'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import {
  ColorMismatchNotice,
  ColorSelection,
  toPlainData,
  useColorModeMismatch,
  useRecordedEdit,
} from 'editor-kit/ui/frame'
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
  const engine = useEditorEngine()
  const convert = (given: Color, space: 'sRGB' | 'CMYK') => engine.editor.convertColorToColorSpace(given, space)
  const { apply, tell } = useAssetProperties(asset)
  const property = asset.payload?.properties?.find((candidate) => candidate.property === path)
  // Throws for a path that the asset doesn't have as well as for a property of another type.
  if (property?.type !== 'Color') throw new Error(`Property ${path} is not a color property`)
  const color = property.value as Color
  // Starts with the colour of the first render and then follows the picks, so that capture needn't
  // wait for a new asset prop to know the last one.
  const latest = useRef(color)
  const edit = useRecordedEdit(engine, {
    capture: () => ({ [path]: toPlainData(latest.current) }),
    record: () => tell('action.property.update'),
  })
  const mismatch = useColorModeMismatch(color)
  return (
    <>
      <ColorSelection
        inline
        includeAlpha
        showHeader={false}
        color={color}
        convertColorSpace={convert}
        isPropertyEnabled={!mismatch.isMismatch}
        setColor={(next) =>
          void edit.write(() => {
            latest.current = next
            return apply(property, next)
          })
        }
        onRelease={edit.end}
      />
      <ColorMismatchNotice
        mismatch={mismatch}
        onConvert={async (space) => {
          await apply(property, convert(color, space))
          tell('action.property.update')
        }}
      />
    </>
  )
})

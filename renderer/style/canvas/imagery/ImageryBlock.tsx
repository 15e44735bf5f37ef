/*
 * Shows a style's pictures on the sheet, or a placeholder while there is nothing to tell of them.
 * The outer block decides between the two and hands the imagery to a row, which cuts the pictures
 * to a limit and draws a tile for each. Row and tiles pick their targets by the index that an
 * image carries, not by its place in the row, so selection points at the same image in either.
 */
import type { Imagery, StyleDocument, StyleImage } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { imageryLabel, imageryStyleLine } from '../../document'
import { Placeholder } from '../sheet/Placeholder'
import { useSheet, useTarget } from '../sheet/SheetContext'
import { SheetRow } from '../sheet/SheetRow'
import { unitCalc } from '../texts/detailCss'

const mostImages = 5

export function ImageryBlock({ document }: { readonly document: StyleDocument | null }) {
  const imagery = document?.imagery
  // Any one of the three is enough. With no pictures and no shapes, a description alone still
  // gives a row with its label and detail, just without tiles.
  const hasImagery = imagery && (imagery.images.length || imagery.description || imagery.shapes.length)
  return (
    <div className="sc-pair" data-tier="imagery">
      <span className="sc-pair-name">Imagery</span>
      {hasImagery ? <ImageryRow imagery={imagery} /> : <Placeholder part="imagery" ratio={2} />}
    </div>
  )
}

function ImageryRow({ imagery }: { readonly imagery: Imagery }) {
  // The row itself leads to the first of these, or to index 0 when the imagery consists of words
  // or shapes only.
  const images = imagery.images.slice(0, mostImages)
  return (
    <SheetRow
      part="imagery"
      target={{ kind: 'image', index: images[0]?.index ?? 0 }}
      label={imageryLabel(imagery)}
      detail={imageryStyleLine(imagery)}
    >
      {images.length > 0 && (
        <div className="sc-imagery">
          {images.map((image, place) => (
            <ImageTile key={image.index} image={image} isFirst={place === 0} corners={imagery.corners} />
          ))}
        </div>
      )}
    </SheetRow>
  )
}

interface ImageTileProps {
  readonly image: StyleImage
  readonly isFirst: boolean
  readonly corners: string | null | undefined
}

function ImageTile({ image: { index, file }, isFirst, corners }: ImageTileProps) {
  const { styleId } = useSheet()
  const { isSelected, onClick } = useTarget({ kind: 'image', index })
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the card of pictures leads to each of them by keyboard
    // biome-ignore lint/a11y/useKeyWithClickEvents: the card of pictures leads to each of them by keyboard
    <span
      className={`sc-image${isFirst ? ' is-first' : ''}${isSelected ? ' is-selected' : ''}`}
      style={{ borderRadius: corners === 'rounded' ? unitCalc(0.6) : corners === 'circle' ? '50%' : 0 }}
      onClick={onClick}
    >
      <img src={brandFileUrl(styleId, file)} alt="" draggable={false} />
    </span>
  )
}

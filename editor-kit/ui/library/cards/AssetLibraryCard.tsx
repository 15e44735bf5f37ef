import { classNames } from 'basics/react'
import type { ResultAsset } from 'editor-kit/module'
import { Card, type CardProps } from 'editor-kit/ui/design-system'
import { useEditorConfig, useResolvedUri } from 'editor-kit/ui/frame'
import type { CardBackground } from 'editor-kit/ui/stores'
import { type CSSProperties, type MouseEvent, type ReactNode, useRef, useState } from 'react'
import type { LibraryEntry } from '../navigation/LibraryEntry'
import { AssetLibraryPropertyPopover } from '../properties/AssetLibraryPropertyPopover'
import styles from './AssetLibraryCard.module.css'
import { cardBackground } from './cardBackground'
import { useAssetCardDrag } from './drag/useAssetCardDrag'

export interface AssetLibraryCardProps extends Omit<CardProps, 'onClick' | 'isActive' | 'children'> {
  readonly entry: LibraryEntry
  readonly asset: ResultAsset
  /** The card stands in the strip of a section. */
  readonly isPreview?: boolean
  /** The lines that labels below the cards of a row take, so that the cards are equally high. */
  readonly matchCardHeightToLabelLines?: 'single' | 'multi'
  readonly assetsDraggable?: boolean
  readonly onClick?: () => void
  readonly onClickWhenActive?: (asset: ResultAsset) => void
  /** One of the list is chosen, so that each of them tells whether it is. */
  readonly isChoice?: boolean
  /** What lies over the card, such as the button that plays a sound. */
  readonly children?: ReactNode
}

/** One asset: its picture, its name, and what can be done with it by hand. */
export function AssetLibraryCard({
  entry,
  asset,
  isPreview = false,
  matchCardHeightToLabelLines = 'multi',
  assetsDraggable = true,
  onClick,
  onClickWhenActive,
  isChoice = false,
  children,
  className,
  style,
  ...card
}: AssetLibraryCardProps) {
  const cell = useRef<HTMLDivElement>(null)
  const [id] = useState(() => `assetLibraryCard-${entry.id}-${Math.random().toString().slice(2)}`)
  const background = cardBackground(entry, asset)
  const imageURL = useResolvedUri(background?.type === 'image' ? background.url : undefined) || undefined
  const drag = useAssetCardDrag({ asset, entry, imageURL, isDraggable: assetsDraggable })

  const isActive = asset.active ?? false
  const label = (isPreview && entry.hideCardLabelInPreview) || !entry.cardLabel ? undefined : entry.cardLabel(asset)
  const isBelow = entry.cardLabelPosition(asset) === 'below'
  const lines = entry.cardLabelTruncateLines(asset)
  const labelLook = { className: classNames(styles.label, styles[lines]), style: entry.cardLabelStyle?.(asset) }
  const answersWhenActive = isActive && onClickWhenActive !== undefined

  /** A press on the label below comes once more, from the card. */
  const pressActive = ({ target }: MouseEvent) => {
    if (target instanceof Element && !target.closest('label, [role="dialog"]')) onClickWhenActive?.(asset)
  }
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents lint/a11y/noStaticElementInteractions: keys press the card, whose click comes by here.
    <div
      ref={cell}
      className={classNames(
        styles.block,
        isBelow && (isPreview ? styles.preview : styles[`room-${matchCardHeightToLabelLines}`]),
        className,
      )}
      style={style}
      onClick={answersWhenActive ? pressActive : undefined}
    >
      <div className={styles.card} {...drag}>
        <Card
          {...card}
          id={id}
          isActive={isChoice ? isActive : undefined}
          backgroundImage={imageURL}
          backgroundType={isPreview ? entry.previewBackgroundType : entry.gridBackgroundType}
          disableTooltip={entry.disableTooltips}
          style={entry.cardStyle?.(asset)}
          className={classNames(styles.button, entry.cardBorder && styles.bordered)}
          onClick={answersWhenActive ? undefined : onClick}
          onImageLoadChange={(state) => {
            // The style sheet's business alone: a list of cards would render twice otherwise.
            if (cell.current) cell.current.dataset.picture = state
          }}
        >
          {background?.type === 'svgVectorPath' && <VectorDrawing {...background} />}
        </Card>
        {imageURL && <span className={styles.shimmer} data-cy="loading-shimmer" aria-hidden="true" />}
        {label && !isBelow && (
          <span
            {...labelLook}
            className={classNames(
              labelLook.className,
              styles.inside,
              Boolean(imageURL) && styles.overPicture,
              Boolean(children) && styles.givesWay,
            )}
            aria-hidden="true"
          >
            {label}
          </span>
        )}
        <CardExtras asset={asset} isRevealed={Boolean(children) && Boolean(label) && !isBelow}>
          {children}
        </CardExtras>
      </div>
      {label && isBelow && (
        <label {...labelLook} htmlFor={id} data-active={isActive || undefined}>
          {label}
        </label>
      )}
    </div>
  )
}

const VectorDrawing = ({
  viewBox,
  d,
  width,
  height,
  fill,
  fillRule,
  clipRule,
}: CardBackground & { type: 'svgVectorPath' }) => (
  <svg
    className={styles.drawing}
    viewBox={viewBox}
    style={{ width, height } satisfies CSSProperties}
    aria-hidden="true"
    focusable="false"
  >
    <path
      d={d}
      fill={fill ?? 'currentColor'}
      fillRule={fillRule as 'evenodd' | undefined}
      clipRule={clipRule as 'evenodd' | undefined}
    />
  </svg>
)

interface CardExtrasProps {
  readonly asset: ResultAsset
  /** They show only for the pointer and the focus, in the label's place. */
  readonly isRevealed: boolean
  readonly children?: ReactNode
}

function CardExtras({ asset, isRevealed, children }: CardExtrasProps) {
  const { ui } = useEditorConfig()
  const { color, properties } = asset.payload ?? {}
  const isSpotColor = color?.colorSpace === 'SpotColor'
  // The colours of the design are changed in the design.
  const isAdjustable = asset.active && properties && asset.context?.sourceId !== 'zv.zelvan.scene.colors'
  if (!children && !isSpotColor && !isAdjustable) return null
  return (
    <div className={classNames(styles.extras, isRevealed && styles.revealed)}>
      {children}
      {isSpotColor && (
        <img
          className={styles.spotColor}
          src={`${ui?.baseURL ?? ''}spot-color-indicator-l.svg`}
          alt=""
          draggable={false}
        />
      )}
      {isAdjustable && <AssetLibraryPropertyPopover asset={asset} />}
    </div>
  )
}

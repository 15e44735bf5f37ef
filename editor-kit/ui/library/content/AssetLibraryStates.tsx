/*
 * Provides what stands in place of assets while they load, when they fail to, or when there are
 * none: dimmed sample cards under a label. Grids use a masonry of sample cards and need its width
 * and column count from outside. FilledBox measures its own box to supply these, which lets the
 * loading and empty notices use the grid's look without a grid. Sections use a plain row of cards
 * instead.
 */
import {
  Card,
  type CardProps,
  Icon,
  LoadingShimmer,
  MasonryGrid,
  useDismissTimer,
  useMeasuredStyle,
} from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { type ReactNode, useState } from 'react'
import type { LocalSourceGridUpload, UploadFiles } from '../uploads/LocalSourceUpload'
import styles from './AssetLibraryStates.module.css'

interface StateProps {
  readonly isError: boolean
  readonly isLoading: boolean
}

/** Why there is nothing to see. */
function StateLabel({ isError, isLoading }: StateProps) {
  const t = useTranslate()
  // Loading goes before failure, so a new attempt after an error reads as loading. If neither flag
  // is set, the place counts as empty.
  if (isError && !isLoading)
    return (
      <>
        <Icon icon="@zelvan/ConnectionLostSlash" iconSize="large" />
        {t('component.library.error')}
      </>
    )
  if (isLoading)
    return (
      <>
        <Icon icon="@zelvan/LoadingSpinner" iconSize="large" />
        {t('component.library.loading')}
      </>
    )
  return t('component.library.noItems')
}

/**
 * Uneven heights, so that the sample cards look like a masonry. The list is fixed, which keeps
 * them from jumping between renders and makes the index good enough as a key.
 */
const gridPlaceholderHeights = [60, 100, 70, 120, 110, 90, 70]

interface GridMeasures {
  readonly masonryGridWidth: number
  readonly masonryGridColumnCount: number
}

const AssetLibraryGridSkeleton = ({
  isLoading,
  masonryGridWidth,
  masonryGridColumnCount,
  children,
}: GridMeasures & { readonly isLoading: boolean; readonly children?: ReactNode }) => (
  <div className={styles.block}>
    <div aria-hidden="true" className={styles.cards}>
      <MasonryGrid width={masonryGridWidth} columnCount={masonryGridColumnCount}>
        {({ columnWidth, gap }) =>
          gridPlaceholderHeights.map((height, index) => (
            <MasonryGrid.Item key={index} height={height} width={columnWidth} gap={gap}>
              <Card isDisabled backgroundType="contain" height={Card.Height.Auto} />
            </MasonryGrid.Item>
          ))
        }
      </MasonryGrid>
      <LoadingShimmer isLoading={isLoading} />
    </div>
    <div className={styles.fade} />
    <div className={styles.label}>{children}</div>
  </div>
)

/**
 * Source, group and onUpload serve only the upload component. It is shown once loading has ended
 * without an error, so nobody is invited to fill a place whose content isn't known yet.
 */
interface GridStateProps extends GridMeasures, StateProps {
  readonly sourceId?: string
  readonly group?: string
  /** Invites to fill the place. */
  readonly prependedSourceUIComponent?: typeof LocalSourceGridUpload
  readonly onUpload?: UploadFiles
}

/** In place of a grid's assets. */
export const AssetLibraryGridState = ({
  sourceId,
  group,
  isError,
  isLoading,
  prependedSourceUIComponent: Upload,
  onUpload,
  ...measures
}: GridStateProps) => (
  <AssetLibraryGridSkeleton {...measures} isLoading={isLoading}>
    <StateLabel isError={isError} isLoading={isLoading} />
    {Upload && !isLoading && !isError && <Upload sourceId={sourceId} group={group} onUpload={onUpload} />}
  </AssetLibraryGridSkeleton>
)

/**
 * clientWidth includes the padding, which the cards can't use: 320 with 16 on either side leaves
 * 288.
 */
const readInnerWidth = (style: CSSStyleDeclaration, { clientWidth }: HTMLElement) =>
  clientWidth - Number.parseFloat(style.paddingLeft) - Number.parseFloat(style.paddingRight)

function FilledBox(state: StateProps) {
  const [box, width] = useMeasuredStyle(readInnerWidth, 0)
  return (
    <div ref={box as React.RefObject<HTMLDivElement>} className={styles.box}>
      <AssetLibraryGridState {...state} masonryGridWidth={width} masonryGridColumnCount={3} />
    </div>
  )
}

/** Says that it takes longer, once it does. */
export function AssetLibraryLoading({ isLoading }: { readonly isLoading: boolean }) {
  // Nothing is rendered until the timer fires, so a quick answer never makes the sample cards
  // flash up. The state belongs to the mounted component: each new mounting starts the wait again.
  const [takesLong, setTakesLong] = useState(false)
  useDismissTimer(() => setTakesLong(true), 200)
  return takesLong && <FilledBox isLoading={isLoading} isError={false} />
}

/**
 * With both flags off, the label says that there are no items.
 */
export const AssetLibraryEmpty = () => <FilledBox isLoading={false} isError={false} />

interface SectionSkeletonProps extends StateProps {
  /** How many cards there would be. */
  readonly min: number
  readonly cardProps?: Partial<CardProps>
  /**
   * Decides only whether the label is laid over the cards; which text it has follows from the
   * other two flags. If all three are off, the cards stand without a label.
   */
  readonly isEmpty: boolean
}

/** In place of a section's assets. */
export const AssetLibrarySectionSkeleton = ({ min, cardProps, isEmpty, ...state }: SectionSkeletonProps) => (
  <>
    {Array.from({ length: min }, (_, index) => (
      <div key={index} aria-hidden="true" className={styles.placeholder}>
        <Card isDisabled {...cardProps} />
        <LoadingShimmer isLoading={state.isLoading} />
      </div>
    ))}
    {(state.isError || state.isLoading || isEmpty) && (
      <div className={styles.overlay}>
        <StateLabel {...state} />
      </div>
    )}
  </>
)

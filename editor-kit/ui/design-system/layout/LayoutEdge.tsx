/*
 * Lays out a box whose edges and corners take content through small components hung on `Edge`,
 * such as `LayoutEdge.Edge.TopLeft`. They only set class names; the placing itself is left to the
 * style sheet.
 */
import { classNames } from 'basics/react'
import type { CSSProperties, ReactNode } from 'react'
import styles from './LayoutEdge.module.css'

interface PlaceProps {
  readonly className?: string
  readonly children?: ReactNode
}

/**
 * The name picks the class and the display name alike, so each place needs a class of exactly that
 * name in the style sheet.
 */
const placeAt = (place: string) =>
  Object.assign(
    ({ className, children }: PlaceProps) => (
      <div className={classNames(styles.place, styles[place], className)}>{children}</div>
    ),
    { displayName: `designsystem/LayoutEdge.Edge.${place}` },
  )

function Edge({ className, style, children }: PlaceProps & { readonly style?: CSSProperties }) {
  return (
    <div className={classNames(styles.edge, className)} style={style}>
      {children}
    </div>
  )
}

/** Puts things at the edges and corners of a box. What has no place stands in its middle. */
export const LayoutEdge = {
  Edge: Object.assign(Edge, {
    TopLeft: placeAt('TopLeft'),
    MiddleLeft: placeAt('MiddleLeft'),
    BottomLeft: placeAt('BottomLeft'),
    TopCenter: placeAt('TopCenter'),
    BottomCenter: placeAt('BottomCenter'),
    TopRight: placeAt('TopRight'),
    MiddleRight: placeAt('MiddleRight'),
    BottomRight: placeAt('BottomRight'),
  }),
}

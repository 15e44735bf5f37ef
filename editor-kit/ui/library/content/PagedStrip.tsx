import { classNames } from 'basics/react'
import { Button, revealFocused, ThemeContext, Tooltip } from 'editor-kit/ui/design-system'
import { useTranslate } from 'editor-kit/ui/translations'
import { type CSSProperties, type ReactNode, useContext, useEffect, useRef, useState } from 'react'
import styles from './PagedStrip.module.css'

/** What a strip measures, in pixels. */
interface Strip {
  readonly offset: number
  readonly width: number
  readonly contentWidth: number
  /** On one side. */
  readonly margin: number
  readonly gap: number
}

const readStrip = (element: HTMLElement): Strip => {
  const style = getComputedStyle(element)
  return {
    offset: Math.abs(element.scrollLeft),
    width: element.clientWidth,
    contentWidth: element.scrollWidth,
    margin: Number.parseFloat(style.paddingInlineStart) || 0,
    gap: Number.parseFloat(style.columnGap) || 0,
  }
}

/** How far the next page lies, so that it begins with a whole card. */
function pageDistance({ offset, width, margin, gap }: Strip, columns: number, isForward: boolean): number {
  const page = width - margin - gap
  const cut = offset % (page / columns)
  return isForward ? page - cut : -(page + cut)
}

const isAtEnd = ({ offset, width, contentWidth, margin }: Strip, columns: number): boolean =>
  offset >= contentWidth - width - 2 * margin - width / columns / 2

/** From so many on, cards are no larger than swatches. */
const manyColumns = 6

interface PagedStripProps {
  /** So many of its items are seen at a time. */
  readonly columns: number
  readonly className?: string
  readonly children: ReactNode
}

/** A row of things that scrolls sideways, page by page for those who have no other way. */
export function PagedStrip({ columns, className, children }: PagedStripProps) {
  const t = useTranslate()
  const { scale } = useContext(ThemeContext)
  const strip = useRef<HTMLDivElement>(null)
  const [ends, setEnds] = useState({ hasBefore: false, hasAfter: false })
  const update = () => {
    if (!strip.current) return
    const measured = readStrip(strip.current)
    const next = { hasBefore: measured.offset > 1, hasAfter: !isAtEnd(measured, columns) }
    setEnds((current) => (current.hasBefore === next.hasBefore && current.hasAfter === next.hasAfter ? current : next))
  }
  // All strips of a library are measured together: each by itself would have the browser arrange the page anew.
  useEffect(() => {
    const frame = requestAnimationFrame(update)
    return () => cancelAnimationFrame(frame)
  })

  const arrow = (isForward: boolean, isShown: boolean) => {
    const label = t(isForward ? 'component.library.next' : 'component.library.previous')
    return (
      <Tooltip label={label}>
        <Button
          aria-hidden="true"
          tabIndex={-1}
          icon={isForward ? '@zelvan/ChevronRight' : '@zelvan/ChevronLeft'}
          data-cy={isForward ? 'section-next' : 'section-previous'}
          className={classNames(
            styles.arrow,
            columns >= manyColumns && styles.slim,
            isForward ? styles.forward : styles.back,
            isShown && styles.shown,
          )}
          onClick={() => {
            if (!strip.current) return
            const distance = pageDistance(readStrip(strip.current), columns, isForward)
            strip.current.scrollBy({ left: distance, behavior: 'smooth' })
          }}
        />
      </Tooltip>
    )
  }
  return (
    <div className={styles.block}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it goes by the focus of what is inside. */}
      <div
        ref={strip}
        className={classNames(styles.strip, scale === 'modern' && styles.modern, className)}
        style={{ '--columns': columns } as CSSProperties}
        onScroll={update}
        onFocus={revealFocused}
      >
        {children}
      </div>
      {arrow(false, ends.hasBefore)}
      {arrow(true, ends.hasAfter)}
    </div>
  )
}

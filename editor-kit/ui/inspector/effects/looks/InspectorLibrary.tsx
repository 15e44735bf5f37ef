import { BannerCard, expandMotion } from 'editor-kit/ui/design-system'
import { AnimatePresence, motion } from 'motion/react'
import { type ReactNode, useEffect, useRef } from 'react'
import styles from './InspectorLibrary.module.css'

interface LookItem {
  readonly id: string
  /** Of its picture; empty while that isn't known. */
  readonly uri: string
  readonly label: string
  readonly onClick: () => void
  readonly 'data-cy'?: string
}

interface InspectorLibraryProps {
  readonly items: readonly LookItem[]
  readonly activeId: string | undefined
  readonly isDisabled?: boolean
  /** What can be set on the active one. */
  readonly children?: ReactNode
}

/** Everything that one can choose, as banners one below the other. Under the chosen one stands what can be set on it. */
export function InspectorLibrary({ items, activeId, isDisabled, children }: InspectorLibraryProps) {
  return (
    <div className={styles.list} ref={useFirstActiveInView(activeId)}>
      {items.map(({ id, uri, label, onClick, 'data-cy': dataCy = id }) => (
        <div key={id} data-id={id}>
          <BannerCard
            data-cy={dataCy}
            backgroundImage={uri}
            isActive={id === activeId}
            isDisabled={isDisabled}
            aria-label={label}
            disableTooltip
            onClick={onClick}
          >
            <BannerCard.Label>{label}</BannerCard.Label>
          </BannerCard>
          <AnimatePresence initial={false}>
            {id === activeId && children && (
              <motion.div variants={expandMotion} initial="hide" animate="show" exit="hide">
                <div className={styles.properties}>{children}</div>
              </motion.div>
            )}
          </AnimatePresence>
        </div>
      ))}
    </div>
  )
}

/** Brings what is chosen as the list opens to its top, once: later choices are made by hand, where one looks already. */
function useFirstActiveInView(activeId: string | undefined) {
  const list = useRef<HTMLDivElement>(null)
  const isDone = useRef(false)
  useEffect(() => {
    if (isDone.current || !list.current?.firstChild) return
    isDone.current = true
    const active = activeId && list.current.querySelector(`[data-id="${CSS.escape(activeId)}"] > *`)
    const scroller = list.current.closest('[data-ozm-scroll-fade="block"]')
    if (!active || !scroller) return
    const { top, height } = active.getBoundingClientRect()
    // The one before it shows that there are more above.
    scroller.scrollTop += top - scroller.getBoundingClientRect().top - height
  })
  return list
}

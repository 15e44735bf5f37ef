/*
 * Stacks a moving band of light over its children while `isLoading` holds. The presence wrapper
 * keeps the band mounted after loading ends, until its fade has run.
 */
import { classNames } from 'basics/react'
import { AnimatePresence, motion, type Transition } from 'motion/react'
import type { ReactNode } from 'react'
import { ElementStack } from '../layout'
import styles from './LoadingShimmer.module.css'

interface LoadingShimmerProps {
  readonly isLoading: boolean
  readonly children?: ReactNode
  /** Of the moving band. */
  readonly className?: string
  readonly wrapperClassName?: string
}

/**
 * The delay holds back the first pass only. Of each 1.8 seconds, the band travels for 60 percent,
 * about 1.08 seconds, then rests at the far end until the next pass, since the last two positions
 * are equal.
 */
const sweep: Transition = {
  delay: 2,
  duration: 1.8,
  times: [0, 0.6, 1],
  ease: 'linear',
  repeat: Number.POSITIVE_INFINITY,
}

/** Lets a soft light pass over content that is still on its way. */
export const LoadingShimmer = ({ isLoading, children, className, wrapperClassName }: LoadingShimmerProps) => (
  <ElementStack className={classNames(styles.wrapper, wrapperClassName)}>
    {children}
    <AnimatePresence>
      {isLoading && (
        <motion.div
          className={classNames(styles.block, className)}
          initial={{ opacity: 0, x: -400 }}
          animate={{
            opacity: 0.32,
            x: [-400, 800, 800],
            transition: { opacity: { duration: 0.4, ease: 'easeOut' }, x: sweep },
          }}
          exit={{ opacity: 0, transition: { delay: 0.4, duration: 0.4, ease: 'easeOut' } }}
        />
      )}
    </AnimatePresence>
  </ElementStack>
)

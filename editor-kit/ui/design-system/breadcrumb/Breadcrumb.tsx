import { classNames } from 'basics/react'
import type { ComponentPropsWithRef, ReactNode } from 'react'
import { Button } from '../button'
import styles from './Breadcrumb.module.css'

/** The way to where one stands, each step of it but the last a link back. */
export function Breadcrumb({ className, ...attributes }: ComponentPropsWithRef<'nav'>) {
  return <nav {...attributes} className={classNames(styles.block, className)} />
}
Breadcrumb.displayName = 'designsystem/Breadcrumb'

Breadcrumb.List = ({ className, ...attributes }: ComponentPropsWithRef<'ol'>) => (
  <ol {...attributes} className={classNames(styles.list, className)} />
)

Breadcrumb.Item = ({ className, ...attributes }: ComponentPropsWithRef<'li'>) => (
  <li {...attributes} className={classNames(styles.item, className)} />
)

interface LinkProps {
  readonly className?: string
  readonly children?: ReactNode
  readonly name?: string
  readonly ariaLabel?: string
  readonly onClick?: () => void
}

Breadcrumb.Link = ({ className, children, name, ariaLabel, onClick }: LinkProps) => (
  <Button
    variant="plain"
    name={name}
    aria-label={ariaLabel}
    onClick={onClick}
    className={classNames(styles.link, className)}
  >
    {children}
  </Button>
)

Breadcrumb.Page = ({ className, ...attributes }: ComponentPropsWithRef<'span'>) => (
  // biome-ignore lint/a11y/useFocusableInteractive: the step where one stands leads nowhere.
  // biome-ignore lint/a11y/useSemanticElements: read out as one of the links around it.
  <span
    {...attributes}
    role="link"
    aria-disabled="true"
    aria-current="page"
    className={classNames(styles.page, className)}
  />
)

Breadcrumb.Separator = ({ className, children = '/', ...attributes }: ComponentPropsWithRef<'li'>) => (
  <li {...attributes} role="presentation" aria-hidden="true" className={classNames(styles.separator, className)}>
    {children}
  </li>
)

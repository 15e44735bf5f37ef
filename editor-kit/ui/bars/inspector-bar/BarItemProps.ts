export interface BarItemProps {
  /** What becomes of the item where the design doesn't allow the change. */
  readonly deniedByScopeBehavior?: 'disable' | 'hide'
}

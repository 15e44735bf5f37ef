export type { TabProps } from './Tab'
export { type TabPanelProps, Tabs, type TabsProps } from './Tabs'

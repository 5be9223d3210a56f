import './tabs.css'
import type { Settings } from '#framework/Component'
import { TabPanel as BaseTabPanel, type Tab } from '#framework/TabPanel'
import { widget } from '#framework/widget'

/** What a screen's own tab panels are built on. */
export class TabPanel<Kind extends Tab = Tab> extends BaseTabPanel<Kind> {}

export const zv_tabpanel = widget('zv_tabpanel', TabPanel) as <Kind extends Tab>(
  settings?: Settings<TabPanel<Kind>>,
) => TabPanel<Kind>

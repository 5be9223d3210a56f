/*
 * Builds a whole package for an area from its key, the name of its main view and its paths. The
 * view and all the paths lead to the same widget, which shows the area's title and a notice.
 */
import { goBack } from '#core/pages/goBack'
import { changeView } from '#core/pages/pages'
import { locale } from '#core/texts/locale'
import type { Package } from '#framework/packages'
import { widget } from '#framework/widget'
import { zv_label } from '#widgets/content/label'
import { Container } from '#widgets/layout/containers'
import { moderngenericheader } from '#widgets/layout/moderngenericheader'
import './StandIn.css'
import { standinlocale } from './standinlocale'

const text = locale.getConfigs(standinlocale)

export type Area = keyof typeof standinlocale.IN_En.areas

/** Takes the place of an area that another team builds: a page with the area's name and a way back. */
export function standIn(area: Area, mainViewClass: string, paths: readonly string[]): Package {
  // Declared inside the function so that each call has a class of its own, with its own area in
  // the title.
  class StandIn extends Container {
    override items = [
      moderngenericheader({ title: text.areas[area] }),
      zv_label({ cls: 'standin', text: text.MISSING }),
    ]

    onTapBack = goBack
  }
  const page = widget(area, StandIn)
  return {
    views: { [mainViewClass]: page },
    routes: paths.map(path => ({ path, action: () => changeView(page()) })),
  }
}

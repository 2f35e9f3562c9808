/*
 * Joins the overlay's styles into one string; at equal specificity, rules of later sheets win.
 */
import detail from './styles/detail.css?raw';
import motion from './styles/motion.css?raw';
import openers from './styles/openers.css?raw';
import panel from './styles/panel.css?raw';
import routes from './styles/routes.css?raw';

export const TRACE_CSS: string = [openers, panel, detail, routes, motion].join('\n');

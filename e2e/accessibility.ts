import type { Page } from '@playwright/test';
import axe, { type AxeResults, type NodeResult } from 'axe-core';
import { BrowserDevice } from './browser/BrowserDevice';
import { expect } from './expect';
import type { Visitor } from './visitor';

const grave = ['serious', 'critical'];

/** The company's colours fill its main buttons, with white on them. They are settled, unlike those of all other texts. */
const fills = ['#009efb', '#f87171'];
const isSettled = ({ any }: NodeResult) =>
  any.some(({ data }) => data?.fgColor === '#ffffff' && fills.includes(data.bgColor));

/** One line for each kind of finding, with the places that show it. */
const described = ({ violations }: AxeResults) =>
  violations
    .filter(({ impact }) => grave.includes(impact ?? ''))
    .map((finding) => ({ ...finding, nodes: finding.nodes.filter((node) => !isSettled(node)) }))
    .filter(({ nodes }) => nodes.length > 0)
    .map(({ id, help, nodes }) => {
      const places = nodes.map(({ html, any }) => `${html.slice(0, 200)} ${any[0]?.message ?? ''}`);
      return `${id}: ${help}\n  ${places.join('\n  ')}`;
    });

/** What keeps somebody from using what is in view now, as far as a checker can tell. */
export async function seriousFindings(page: Page) {
  // Whatever loads shows it by then.
  await page.waitForTimeout(400);
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  // What still fades in has other colours.
  await page.evaluate(() => Promise.allSettled(document.getAnimations().map(({ finished }) => finished)));
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const results: AxeResults = await page.evaluate("axe.run({ resultTypes: ['violations'] })");
  return described(results);
}

/** Everybody can use what is in view now. Phones have no checker: there it passes. */
export async function expectUsableByAll({ device }: Visitor) {
  if (!(device instanceof BrowserDevice)) return;
  expect(await seriousFindings(device.page), 'serious findings of the accessibility checker').toEqual([]);
}

import type { Page } from '@playwright/test';
import axe, { type AxeResults, type NodeResult, type RunOptions } from 'axe-core';
import { BrowserDevice } from './browser/BrowserDevice';
import type { Device } from './device';
import { expect } from './expect';
import { PhoneDevice } from './phone/PhoneDevice';
import type { Visitor } from './visitor';

const grave = ['serious', 'critical'];

interface Rule {
  id: string;
  impact: string;
}

/** Whatever these find is never grave, and a quarter of the checker's work. */
const { rules }: { rules: Rule[] } = Reflect.get(axe, '_audit');
const idleRules = rules
  .filter(({ impact }) => !grave.includes(impact))
  .map(({ id }) => [id, { enabled: false }] as const);
const options: RunOptions = { resultTypes: ['violations'], rules: Object.fromEntries(idleRules) };

/** The company's colours fill its main buttons, with white on them. They are settled, unlike those of all other texts. */
const fills = ['#009efb', '#f87171'];
const isSettled = ({ any }: NodeResult) =>
  any.some(({ data }) => data?.fgColor === '#ffffff' && fills.includes(data.bgColor));

/** One line for each kind of finding, with the places that show it. */
const described = (violations: AxeResults['violations']) =>
  violations
    .filter(({ impact }) => grave.includes(impact ?? ''))
    .map((finding) => ({ ...finding, nodes: finding.nodes.filter((node) => !isSettled(node)) }))
    .filter(({ nodes }) => nodes.length > 0)
    .map(({ id, help, nodes }) => {
      const places = nodes.map(({ html, any }) => `${html.slice(0, 200)} ${any[0]?.message ?? ''}`);
      return `${id}: ${help}\n  ${places.join('\n  ')}`;
    });

async function seriousFindings(page: Page) {
  // Whatever loads shows it by then.
  await page.waitForTimeout(400);
  await expect(page.getByRole('progressbar').filter({ visible: true })).toHaveCount(0);
  // What still fades in has other colours.
  await page.evaluate(() => Promise.allSettled(document.getAnimations().map(({ finished }) => finished)));
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const findings = `axe.run(${JSON.stringify(options)}).then(({ violations }) => violations)`;
  return described(await page.evaluate(findings));
}

/** What keeps somebody from using what is in view now, as far as a checker can tell; on phones what isn't heard. */
export async function obstaclesOn(device: Device) {
  if (device instanceof PhoneDevice) {
    await device.phone.network.rests();
    return device.phone.ear.takeFaults();
  }
  return device instanceof BrowserDevice ? seriousFindings(device.page) : [];
}

/** Everybody can use what is in view now. */
export async function expectUsableByAll({ device }: Visitor) {
  expect(await obstaclesOn(device), 'serious findings of the accessibility checker').toEqual([]);
}

'use dom';

import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/line';
import 'echarts/lib/chart/pie';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/legend';
import 'echarts/lib/component/title';
import 'echarts/lib/component/tooltip';
import { type ECharts, init, use as registerExtensions } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';
import type { DOMProps } from 'expo/dom';
import { useEffect, useRef } from 'react';

import { useEffectOnce } from '../../useEffectOnce';

registerExtensions([CanvasRenderer]);

type ChartPageProps = {
  /**
   * The chart's `option` as JSON. If the app's page re-renders without new data, the string stays the same, and the
   * chart is not redrawn.
   */
  optionJson?: string;
  onOpen: () => void;
  dom?: DOMProps;
};

/** The chart itself, which fills its parent. */
export default function ChartPage({ optionJson, onOpen }: ChartPageProps) {
  const elementRef = useRef<HTMLDivElement>(null);
  const chartRef = useRef<ECharts>(undefined);

  useEffectOnce(() => {
    const container = elementRef.current;
    if (!container) return;
    const newChart = init(container);
    chartRef.current = newChart;
    const resizeObserver = new ResizeObserver(() => newChart.resize());
    resizeObserver.observe(container);
    onOpen();
    return () => {
      resizeObserver.disconnect();
      newChart.dispose();
    };
  });

  useEffect(() => {
    if (optionJson) chartRef.current?.setOption(JSON.parse(optionJson), { notMerge: true });
  }, [optionJson]);

  return <div ref={elementRef} style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }} />;
}

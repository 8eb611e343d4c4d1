'use dom';

import 'echarts/lib/chart/bar';
import 'echarts/lib/chart/line';
import 'echarts/lib/chart/pie';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/legend';
import 'echarts/lib/component/title';
import 'echarts/lib/component/tooltip';
import { type ECharts, type EChartsCoreOption, init, use as equip } from 'echarts/core';
import { CanvasRenderer } from 'echarts/renderers';
import type { DOMProps } from 'expo/dom';
import { useEffect, useRef } from 'react';

equip([CanvasRenderer]);

/** The chart itself, as large as its place. */
export default function ChartPage({ option }: { option: EChartsCoreOption; dom?: DOMProps }) {
  const element = useRef<HTMLDivElement>(null);
  const chart = useRef<ECharts>(undefined);

  useEffect(() => {
    const place = element.current;
    if (!place) return;
    const opened = init(place);
    chart.current = opened;
    const resize = new ResizeObserver(() => opened.resize());
    resize.observe(place);
    return () => {
      resize.disconnect();
      opened.dispose();
    };
  }, []);

  useEffect(() => {
    chart.current?.setOption(option, { notMerge: true });
  }, [option]);

  return <div ref={element} style={{ position: 'absolute', inset: 0 }} />;
}
